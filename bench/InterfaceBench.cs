using Quorvanel;

namespace Quorvanel.Bench;

/// <summary>What a frame costs on a screen full of widgets, all but the drawing: finding the mouse, changes, batches.</summary>
internal static class InterfaceBench
{
    private const int Frames = 60;

    public static void Run()
    {
        var loop = new Loop(new JumpingClock(), new NullWindow(), new NullDevice());
        PanelsManager.instance.RegisterPanel<FullPanel>(VEConfiguration.LayerUIPanel1);
        var panel = PanelsManager.ShowUIPanel<FullPanel>();
        PrintFrame("interface.idle", () => { });
        var count = 0;
        PrintFrame("interface.busy", () => panel.Counter.Text = $"{++count}");
        PrintFrame("interface.scroll", () => panel.Scroll(count = (count + 40) % 200_000));

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var offset = 0; offset < 5000 * FullPanel.RowHeight; offset += 40)
        {
            panel.Scroll(offset);
            loop.RunFrames();
        }
        Figure.Print("interface.allocated", GC.GetAllocatedBytesForCurrentThread() - before, "B");
        Scene.Clear();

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
            Figure.Print(name, seconds / Frames * 1000, "ms");
        }
    }

    /// <summary>600 widgets, and a list of 5,000 rows.</summary>
    private sealed class FullPanel : PanelBase
    {
        public const int RowHeight = 40;
        private const int Cells = 144;

        private ScrollView _view = null!;

        public Label Counter { get; private set; } = null!;

        public override void InitVEComponent()
        {
            base.InitVEComponent();
            Counter = _root.CreateLabel(Font_Style.Regular, _depth++, 30, _root.ShrinkTop(0, 0, 40, 0));
            for (var i = 0; i < Cells; i++)
            {
                var rect = new Rect(i % 12 * 60 - 680, i / 12 * 60 - 370, 58, 58);
                var button = _root.CreateButton(_depth++, rect);
                button.CreateButtonIcon("IconStar");
                button.CreateButtonLabel().Text = $"{i}";
                button.Widget.CreateSlicedSprite(_depth++, "PanelCell", button.Widget.FullRect());
            }
            AddList(_root.CreateWidget(_depth++, _root.ShrinkRight(500, 100, 50, 50)));
        }

        public void Scroll(int offset) => _view.Share = offset / (5000f * RowHeight);

        private void AddList(Widget place)
        {
            var content = place.CreateScrollView();
            _view = content.GameObject.GetComponent<ScrollView>()!;
            var list = content.CreateChild("List", new Vector3(0, (place.Height - RowHeight) / 2, 0));
            for (var i = 0; i < place.Height / RowHeight + 2; i++)
            {
                var row = list.CreateScrollViewItem(new Rect(-200, -RowHeight / 2, 400, RowHeight));
                row.CreateSlicedSprite(1, "PanelCell", row.FullRect());
                row.CreateLabel(Font_Style.Regular, 2, 20, row.FullRect());
            }
            var texts = Enumerable.Range(0, 5000).Select(row => $"Row {row}").ToArray();
            var items = list.GameObject.AddComponent<WrapList>();
            items.ItemSize = RowHeight;
            items.LeastIndex = 1 - texts.Length;
            items.Fill = (row, _, index) => row.Transform.Children[1].GameObject.GetComponent<Label>()!.Text = texts[-index];
            items.Restart();
        }
    }
}
