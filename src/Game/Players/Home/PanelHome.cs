namespace Quorvanel;

/// <summary>A cross in the middle, and below it nine blocks to choose from by wheel, digit or click.</summary>
internal sealed class PanelHome : PanelBase, IUpdate
{
    private const int CellSize = 84, IconSize = 52;
    private const double NameSeconds = 2;

    private static readonly (byte Id, int SubId)[] _offer =
        [(2, 0), (5, 0), (98, 0), (20, 0), (44, 0), (53, 0), (64, 0), (65, 0), (89, 0)];

    private readonly Sprite[] _highlights = new Sprite[_offer.Length];
    private Label _name = null!;
    private double _nameEnd;

    public Block Chosen { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        // A click into the world takes the pointer again.
        var world = _mask.GameObject.GetComponent<TouchBox>()!;
        world.Clicked += () => Window.Main.CapturesPointer = true;
        world.LightsUp = false;

        _root.CreateSimpleSprite(_depth++, "HUDCross", 24, 24);
        for (var i = 0; i < _offer.Length; i++)
            CreateCell(i);
        _name = _root.CreateLabel(Font_Style.Regular, _depth++, 32, _root.ShrinkBottom(0, 0, BORDER_GAP + CellSize + 12, BORDER_GAP + CellSize + 54));
        Choose(0);
    }

    public void Update()
    {
        var chosen = Array.FindIndex(_highlights, highlight => highlight.GetActive());
        if (Input.Wheel.Y != 0)
            Choose((chosen - MathF.Sign(Input.Wheel.Y) + _offer.Length) % _offer.Length);
        for (var i = 0; i < _offer.Length; i++)
        {
            if (Input.WasPressed(Key.D1 + i))
                Choose(i);
        }
        _name.SetActive(Time.Real < _nameEnd);
    }

    private void CreateCell(int index)
    {
        var (id, subId) = _offer[index];
        var x = (index - (_offer.Length - 1) / 2f) * CellSize - CellSize / 2f;
        var cell = _root.CreateSlicedSprite(_depth++, "Panel5", _root.ShrinkBottom(0, 0, BORDER_GAP, BORDER_GAP + CellSize) with { X = x, Width = CellSize });
        cell.AttackCollider().Clicked += () => Choose(index);
        cell.CreateTexture(_depth++, cell.ShrinkMiddle(IconSize, IconSize), BlockIcon.Draw(BlocksManager.GetBlock(id, subId)!));
        _highlights[index] = cell.CreateSlicedSprite(_depth++, "Panel23", cell.FullRect());
    }

    private void Choose(int index)
    {
        for (var i = 0; i < _highlights.Length; i++)
            _highlights[i].SetActive(i == index);
        Chosen = BlocksManager.GetBlock(_offer[index].Id, _offer[index].SubId)!;
        _name.Text = Chosen.name;
        _nameEnd = Time.Real + NameSeconds;
    }
}
