/*
 * Shuffles three pictures separately over the slots and the items, and lets the player match them.
 * The touch events of the body run Take, Move and Drop, which share _dragged, the index of the
 * item in hand. A placed item is hidden and its picture is shown in the slot instead, so the game
 * is won when no item is visible.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player drags three items to the slots with their outlines.</summary>
public sealed class PanelAIMission7 : PanelAIMission
{
    private const int Count = 3, ItemSize = 72;

    private static readonly Vector3[] _homes = [new(-140, 120, 0), new(0, 120, 0), new(140, 120, 0)];

    private readonly Widget[] _slots = new Widget[Count];
    private readonly Image[] _slotImages = new Image[Count], _items = new Image[Count];

    /// <summary>The index of the matching image for each slot and for each item.</summary>
    private int[] _slotKinds = [], _itemKinds = [];

    private int? _dragged;

    protected override void InitVEComponent() => SetDimension(430, 542);

    protected override void CreateMissionBody(Widget body)
    {
        // Left edges relative to the body's centre, for slots 140 wide: a width of 410 gives -201,
        // -70 and 61, which leaves 4 at either side.
        float[] lefts = [4 - body.widthF() / 2, -70, body.widthF() / 2 - 144];
        for (var i = 0; i < Count; i++)
        {
            _slots[i] = body.CreateTexture(
                _depth++, new Rect(lefts[i], 4 - body.heightF() / 2, 140, 200), LoadImage("bg_0"));
            _slotImages[i] = _slots[i].CreateTexture(_depth++, _slots[i].ShrinkMiddle(ItemSize, ItemSize));
        }
        // Created after all slots, so that an item is in front of each slot it is dragged over.
        for (var i = 0; i < Count; i++)
            _items[i] = body.CreateTexture(_depth++, body.ShrinkMiddle(ItemSize, ItemSize));

        var touch = body.AttackCollider();
        touch.Pressed += press => Take(touch.ToWidget(press.Position));
        touch.Dragged += drag => Move(touch.ToWidget(drag.Position));
        touch.Released += release => Drop(touch.ToWidget(release.Position));
    }

    protected override void DoBeforeShown()
    {
        _dragged = null;
        _slotKinds = ShuffledIndexes(Count);
        _itemKinds = ShuffledIndexes(Count);
        for (var i = 0; i < Count; i++)
        {
            _slotImages[i].Texture = LoadImage($"item_{_slotKinds[i]}_gray");
            _slotImages[i].Color = VEColors.white.WithAlpha(0.5f);
            _items[i].Texture = LoadImage($"item_{_itemKinds[i]}");
            _items[i].Transform.LocalPosition = _homes[i];
            _items[i].SetActive(true);
        }
    }

    private void Take(Vector2 point)
    {
        // Hidden items have been placed and must not be picked up again. Where no item is hit the
        // index is -1, which leaves nothing dragged.
        var item = Array.FindIndex(_items, item => item.GetActive() && item.Rect.Contains(point));
        _dragged = item < 0 ? null : item;
    }

    private void Move(Vector2 point)
    {
        if (_dragged is { } item)
            _items[item].Transform.LocalPosition = new Vector3(point, 0);
    }

    private void Drop(Vector2 point)
    {
        if (_dragged is not { } item)
            return;
        _dragged = null;
        // Looks up the only slot with the item's picture: with _itemKinds 2, 0, 1 and _slotKinds
        // 1, 2, 0, item 0 belongs in slot 1.
        var slot = Array.IndexOf(_slotKinds, _itemKinds[item]);
        // The touched point decides, not the item's outline. Over a wrong slot or none, the item
        // goes back to its home.
        if (!_slots[slot].Rect.Contains(point))
        {
            _items[item].Transform.LocalPosition = _homes[item];
            return;
        }
        PlaySound(UI_Effect.Choose);
        // The grey, half transparent outline gives way to the item's own picture in full colour.
        _slotImages[slot].Texture = _items[item].Texture;
        _slotImages[slot].Color = VEColors.white;
        _items[item].SetActive(false);
        if (!_items.Any(other => other.GetActive()))
            MissionComplete();
    }
}
