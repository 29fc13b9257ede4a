/*
 * Times the frames of a crowded panel and counts the bytes allocated while its long list is
 * scrolled. Run shows one FullPanel and first times three kinds of change, each made just before a
 * frame. Then it gives simulated input to the MouseWindow, whose Pump calls it. These later steps
 * depend on each other: the wheel and the drag together have to bring the same list from its start
 * to its end.
 */
namespace Quorvanel.Bench;

/// <summary>What a frame costs on a screen full of widgets, all but the drawing: finding the mouse, changes, batches.</summary>
internal static class InterfaceBench
{
    private const int Frames = 60;

    public static void Run()
    {
        var window = new MouseWindow();
        var loop = new Loop(new JumpingClock(), window, new NullDevice());
        PanelsManager.instance.RegisterPanel<FullPanel>(VEConfiguration.LayerUIPanel1);
        var panel = PanelsManager.ShowUIPanel<FullPanel>();
        PrintFrame("interface.idle", () => { });
        var count = 0;
        PrintFrame("interface.busy", () => panel.Counter.Text = $"{++count}");
        // A step of 40 is one row, and 200,000 is 5,000 rows of 40, so the offset begins again at
        // the top after the last row.
        PrintFrame("interface.scroll", () => panel.Scroll(count = (count + 40) % 200_000));

        // Half of the list goes by under the mouse with the wheel, the rest is dragged. Only taking hold may allocate.
        panel.Scroll(0);
        var pointer = new Vector2(380, 0);
        Input.PointerMoved(pointer, Vector2.Zero);
        var allocated = Allocated(FullPanel.Rows / 2, () => Input.WheelTurned(new Vector2(0, -0.5f)));
        // The bytes of this frame are not added to the sum. The button stays down for the drag
        // below, until ReleaseAll.
        Allocated(1, () => Input.KeyDown(Key.Mouse1));
        var step = new Vector2(0, FullPanel.RowHeight);
        // 2,500 frames of 40 move the pointer by 100,000, half of the list's 200,000.
        allocated += Allocated(FullPanel.Rows / 2, () => Input.PointerMoved(pointer += step, step));
        // Input that missed the list would allocate little and give a fine figure, so the figure
        // counts only if the end was reached.
        if (panel.View.Share < 1)
            throw new InvalidOperationException($"The list was scrolled to {panel.View.Share} of its length only.");
        Figure.Print("interface.allocated", allocated, "B");
        Input.ReleaseAll();
        Scene.Clear();

        long Allocated(int frames, Action input)
        {
            window.EachFrame = input;
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < frames; frame++)
                loop.RunFrames();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void PrintFrame(string name, Action change)
        {
            var seconds = Figure.BestSeconds(100, () =>
            {
                for (var frame = 0; frame < Frames; frame++)
                {
                    change();
                    loop.RunFrames();
                }
            });
            // The time is that of 60 frames: 0.03 s would give 0.03 / 60 * 1000 = 0.5 ms.
            Figure.Print(name, seconds / Frames * 1000, "ms");
        }
    }

    /// <summary>600 widgets, and a list of 5,000 rows.</summary>
    private sealed class FullPanel : PanelBase
    {
        public const int RowHeight = 40;
        public const int Rows = 5000;
        private const int Cells = 144;

        public ScrollView View { get; private set; } = null!;

        public Label Counter { get; private set; } = null!;

        protected override void InitVEComponent()
        {
            base.InitVEComponent();
            Counter = _root.CreateLabel(Font_Style.Regular, _depth++, 30, _root.ShrinkTop(0, 0, 40, 0));
            for (var i = 0; i < Cells; i++)
            {
                // Twelve cells a row, 60 apart and 58 wide. Cell 13 is in column 1 of row 1, at
                // (-620, -310).
                var rect = new Rect(i % 12 * 60 - 680, i / 12 * 60 - 370, 58, 58);
                var button = _root.CreateButton(_depth++, rect);
                button.CreateButtonIcon("IconStar");
                button.CreateButtonLabel().Text = $"{i}";
                button.Widget.CreateSlicedSprite(_depth++, "PanelCell", button.Widget.FullRect());
            }
            AddList(_root.ShrinkRight(500, 100, 50, 50));
        }

        public void Scroll(int offset) => View.Share = (float)offset / (Rows * RowHeight);

        private void AddList(Rect place)
        {
            // The texts are made beforehand, so that filling a row while scrolling creates no
            // string.
            var texts = Enumerable.Range(0, Rows).Select(row => $"Row {row}").ToArray();
            var list = _root.CreateWidget<PanelScrollWrap>(_depth++, place);
            // The index counts down from 0: row 3 comes as -3 and takes texts[3].
            list.InitPanelScrollWrap<Row>(RowHeight, (row, _, index) => row.GetComponent<Row>()!.Label.Text = texts[-index]);
            list.RefreshItems(Rows);
            View = list.GameObject.GetComponentsBelow<ScrollView>().Single();
        }
    }

    private sealed class Row : VEComponent
    {
        public Label Label { get; private set; } = null!;

        protected override void InitVEComponent()
        {
            var row = GameObject.GetComponent<Widget>()!;
            row.CreateSlicedSprite(1, "PanelCell", row.FullRect());
            Label = row.CreateLabel(Font_Style.Regular, 2, 20, row.FullRect());
        }
    }
}
