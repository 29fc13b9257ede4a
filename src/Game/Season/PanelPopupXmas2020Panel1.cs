namespace Quorvanel;

/// <summary>
/// The prize wheel: a ring of prizes around which a light runs. The player earns spins by watching clips. A spin is paid and its
/// prize given before the light begins to run, so that nothing is lost or won twice if the game is closed meanwhile.
/// </summary>
public sealed class PanelPopupXmas2020Panel1 : VEComponent, IUpdate
{
    /// <summary>The number of depths that the wheel's widgets take.</summary>
    public const int Depths = 20;

    private const int CellCount = 20, Columns = 8, Rows = 4, Gap = 8;
    private const int ButtonWidth = 196, ButtonHeight = 64, ButtonDistance = 186;
    private const int ShowcaseSize = 112;
    private const int RoundsPerSpin = 3;
    private const float QuestionSeconds = 1, StopSeconds = 0.5f;
    private const float RaysDegreesPerSecond = 5;

    private readonly PanelPopupXmas2020Cell[] _cells = new PanelPopupXmas2020Cell[CellCount];
    private Prize[] _items = [];

    /// <summary>The cell in the middle that shows the highlighted prize again, enlarged.</summary>
    private PanelPopupXmas2020Cell _showcase = null!;

    private Sprite _showcaseRays = null!;
    private FreeButton _btn_ad = null!;
    private Label _label_tip = null!;
    private Button _btn_start = null!;
    private Label _label_start = null!;

    private bool _is_first_prize_wheel;
    private Spin? _spin;

    private static string? Placement => VEAdvertisements.Instance.GetRewardAdvertisementReady();

    /// <summary>The highlighted prize; null if none is highlighted.</summary>
    public Prize? LitPrize { get; private set; }

    protected override void InitVEComponent()
    {
        var size = (widget.Width - (Columns - 1) * Gap) / Columns;
        CreateRing(widget, size);
        var plate = widget.CreateSlicedSprite(widget.Depth + 1, "Btn2", widget.ShrinkTop(96, 96, 158, 102));
        _label_tip = plate.CreateLabel(Font_Style.Bold, widget.Depth + 2, 30, plate.FullRect());
        var middle = widget.CreateWidget(widget.Depth, widget.ShrinkRect(size + Gap, size + Gap, size + Gap, 166));
        CreateShowcase(middle);
        _btn_ad = FreeButton.Create(middle, "FreeSpin", middle.Depth + 1, ButtonPlace(-ButtonDistance), WatchClip);
        CreateStartButton(middle);
    }

    /// <summary>Fills the ring with new prizes, before the page is shown.</summary>
    public void RefreshTab()
    {
        _btn_ad.RefreshLocalizations();
        _label_start.Text = VEColors.RainbowText(VELocalization.Get("start_plain"))!;
        _spin = null;
        Light(null);
        _items = CreateRandomPrizes();
        ShowItems();
        RefreshChances();
        _is_first_prize_wheel = true;
    }

    /// <summary>Ends a running spin at once, and shows its prize.</summary>
    public void FinishSpin()
    {
        if (_spin is not { } spin)
            return;
        _spin = null;
        Announce(spin.Prize);
    }

    public void Update()
    {
        if (_btn_ad.IsOffered != CanWatch())
            RefreshChances();
        _showcaseRays.Transform.Rotate(new Vector3(0, 0, -RaysDegreesPerSecond * Time.Delta));
    }

    /// <summary>Returns the column and row of a cell on the ring, clockwise from the upper left corner.</summary>
    private static (int Column, int Row) PlaceOnRing(int index) => index switch
    {
        < Columns => (index, 0),
        < Columns + Rows - 1 => (Columns - 1, index - Columns + 1),
        < 2 * Columns + Rows - 2 => (2 * Columns + Rows - 3 - index, Rows - 1),
        _ => (0, CellCount - index),
    };

    private static Rect ButtonPlace(int x) => new(x - ButtonWidth / 2, -ButtonHeight / 2, ButtonWidth, ButtonHeight);

    private static Prize[] CreateRandomPrizes() => [.. Enumerable.Range(0, CellCount).Select(_ => PrizeDraw.GetRandomPrize())];

    private static void Announce(Prize prize)
    {
        VEAudioPlayer.instance?.Play2DSound("reward");
        PanelPopupXmas2020Award.Open(prize);
    }

    private bool CanWatch() => _spin == null && Placement != null;

    private void CreateRing(Widget page, int size)
    {
        for (var i = 0; i < CellCount; i++)
        {
            var (column, row) = PlaceOnRing(i);
            var (left, top) = (column * (size + Gap), row * (size + Gap));
            _cells[i] = page.CreateWidget<PanelPopupXmas2020Cell>(
                $"Prize{i}", page.Depth + 1, page.ShrinkTopLeft(left, left + size, top + size, top));
        }
    }

    private void CreateShowcase(Widget middle)
    {
        var clipped = middle.CreateWidget(middle.Depth, middle.ShrinkMiddle(168, middle.Height)).CreateSubPanel(0, 0);
        _showcaseRays = clipped.CreateSimpleSprite(middle.Depth + 1, "PanelRays", 260, 260, Vector3.Zero);
        _showcaseRays.Color = Color.White.WithAlpha(0.25f);
        _showcase = clipped.CreateWidget<PanelPopupXmas2020Cell>(middle.Depth + 2, middle.ShrinkMiddle(ShowcaseSize, ShowcaseSize));
    }

    private void CreateStartButton(Widget middle)
    {
        _btn_start = middle.CreateButton(middle.Depth + 1, ButtonPlace(ButtonDistance), "PanelGreenBgThin3", "PanelGreenBgThin3");
        _btn_start.CreateButtonIcon("IconLight", new Vector3(28 - ButtonWidth / 2, 0, 0)).ResizeSimpleSprite(40);
        _label_start = _btn_start.Widget.CreateLabel(
            Font_Style.Bold, _btn_start.Widget.Depth + 1, 34, _btn_start.Widget.ShrinkRect(50, 6, 0, 0)).WithOutline();
        _btn_start.Shortcuts = [Key.Return, Key.KeypadEnter];
        _btn_start.AddClick(UI_Effect.Click, StartSpin);
    }

    private void RefreshChances()
    {
        var spins = VEPlayerData.Items.GetPrizeWheelsCount();
        _label_tip.Text = VELocalization.Get("chances", spins);
        _btn_start.SetIsEnabled(spins > 0 && _spin == null);
        _btn_ad.IsOffered = CanWatch();
    }

    private void ShowItems()
    {
        foreach (var (cell, prize) in _cells.Zip(_items))
            cell.SetItem(prize);
    }

    private void Light(int? index)
    {
        foreach (var (i, cell) in _cells.Index())
            cell.SetIsHighlight(i == index);
        LitPrize = index is { } lit ? _items[lit] : null;
        if (LitPrize == null)
            _showcase.SetQuestionMark();
        else
            _showcase.SetItem(LitPrize);
    }

    private void WatchClip()
    {
        if (CanWatch())
            VEAdvertisements.Instance.ShowAdvertisement(Placement!, OnClipEnded);
    }

    private void OnClipEnded(bool wasWatched)
    {
        if (wasWatched)
        {
            VEPlayerData.Items.PurchasePrizeWheels(1);
            VEPlayerData.SavePlayerData(force_update: false);
        }
        // If all panels were closed for a new scene, the player needs no message.
        else if (activeInHierarchy)
        {
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("ad_failed")]);
        }
        RefreshChances();
    }

    private void StartSpin()
    {
        if (_spin != null || VEPlayerData.Items.GetPrizeWheelsCount() < 1)
            return;
        // The first spin uses the prizes that are shown already; each later spin gets new ones.
        if (!_is_first_prize_wheel)
            _items = CreateRandomPrizes();
        var end = GameRandom.Shared.Next(CellCount);
        _spin = new Spin(GameRandom.Shared.Next(CellCount), RoundsPerSpin * CellCount + end, _items[end]);
        VEPlayerData.Items.ConsumePrizeWheels();
        _spin.Prize.Grant();
        VEPlayerData.SavePlayerData(force_update: false);
        RefreshChances();
        StartTask(StartPrizeWheel(_spin));
    }

    /// <summary>Animates a spin.</summary>
    private IEnumerator<Wait> StartPrizeWheel(Spin spin)
    {
        Light(null);
        if (!_is_first_prize_wheel)
        {
            Array.ForEach(_cells, cell => cell.SetQuestionMark());
            yield return Wait.Seconds(QuestionSeconds);
            ShowItems();
        }
        _is_first_prize_wheel = false;

        var start = Time.Real;
        var seconds = GameRandom.Shared.Between(3, 3.4f);
        for (var lit = -1; Time.Real <= start + seconds;)
        {
            var step = (int)VEEase.QuadInOut(spin.Start, spin.End, (float)(Time.Real - start) / seconds);
            if (step % CellCount != lit)
            {
                lit = step % CellCount;
                Light(lit);
                VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
            }
            yield return Wait.EndOfFrame;
        }
        Light(spin.End % CellCount);
        yield return Wait.Seconds(StopSeconds);
        FinishSpin();
        RefreshChances();
    }

    /// <param name="Start">The index of the cell on the ring where the light starts.</param>
    /// <param name="End">The index where the light stops, some rounds later.</param>
    /// <param name="Prize">The prize of the cell where the light stops.</param>
    private sealed record Spin(int Start, int End, Prize Prize);
}
