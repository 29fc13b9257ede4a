/*
 * Draws one room and joins it on a click. SetRoomData binds the row to a room, lays out its texts
 * and requests its picture; RefreshRoomStatus later redraws just the lock, the fullness and the
 * number of players. Pictures load in the background, so Update polls for the result as long as
 * the loading sign is active. The parts take their depths from the shared counter _depth, so the
 * order of creation decides what lies on top.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>The row of a room, with its map, its name, its game, and whether there is a free place.</summary>
public sealed class PanelRoomsCell : VEComponent, IUpdate
{
    private const int ChipGap = 6;
    private const int ChipMargin = 8;

    /// <summary>
    /// Null until the first SetRoomData, which is why RefreshRoomStatus and Join check it.
    /// </summary>
    private NetworkRoomData? _room;

    /// <summary>The built-in map whose icon is shown; null if the room has an icon of its own.</summary>
    private MapMetaLocal? _map;

    private VELoadingStyle1 _loading = null!;
    private Image _iconMap = null!;
    private Label _labelName = null!;
    private Widget _rootInfos = null!;
    private (Sprite Plate, Label Label) _gameChip;
    private (Sprite Plate, Label Label) _modeChip;
    private Label _labelCreator = null!;
    private Sprite _spriteStatus = null!;
    private Label _labelCapacity = null!;
    private int _depth;

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        CreateImage(widget.CreateSlicedSprite(_depth++, "Panel3A", widget.ShrinkLeft(0, BUTTON_WIDTH, 0, 0)));
        CreateTexts(widget.CreateSlicedSprite(_depth++, "Panel49A", widget.ShrinkRect(BUTTON_WIDTH, BUTTON_WIDTH, 0, 0)));
        CreateStatus(widget.CreateSlicedSprite(_depth++, "Panel3A", widget.ShrinkRight(BUTTON_WIDTH, 0, 0, 0)));
        GameObject.GetComponent<TouchBox>()!.Clicked += Join;
    }

    public void SetRoomData(NetworkRoomData room)
    {
        _room = room;
        _labelName.Text = room.name;
        // The left edge is passed from chip to chip, and the creator's name gets the width that
        // remains. Without a mode chip, as in crafting rooms, the name's area begins right after
        // the game chip.
        var left = ShowChip(_gameChip, (ClassesManager.GetMeta(room.game) as ClassMetaVisible)?.GameName, 0);
        left = ShowChip(_modeChip, room.IsCrafting ? null : (ClassesManager.GetMeta(room.game) as ClassMetaGame)?.GetModeName(room.mode), left);
        _labelCreator.SetWidgetRect(_rootInfos.ShrinkRect(left, 0, 0, 0));
        _labelCreator.Text = room.creator;
        RequestImage(room);
        RefreshRoomStatus();
    }

    public void RefreshRoomStatus()
    {
        if (_room == null)
            return;
        // The lock takes precedence over fullness, so a full locked room shows the lock, and only
        // the gray number tells that it is full.
        _spriteStatus.SpriteName = _room.IsLocked ? "IconLock" : _room.IsFull ? "IconOff" : "IconOn";
        _labelCapacity.Color = _room.IsFull ? VEColors.gray : VEColors.yellow;
        _labelCapacity.Text = $"{_room.playersCount} / {_room.capacity}";
    }

    /// <summary>
    /// ShowImage switches the loading sign off once it has a picture, which also ends this polling.
    /// A picture that never arrives keeps the sign and the polling going.
    /// </summary>
    public void Update()
    {
        if (_loading.active)
            ShowImage();
    }

    private void CreateImage(Sprite frame)
    {
        _iconMap = frame.CreateTexture(_depth++, frame.ShrinkRect(PANEL_BORDER));
        _loading = VELoadingStyle1.Create(frame, _depth, frame.ShrinkMiddle(80, 80), squars: 3);
        _depth += 4;
    }

    private void CreateTexts(Sprite plate)
    {
        _labelName = plate.CreateLabel(Font_Style.Dynamic, _depth++, 28, plate.ShrinkRect(16, 16, 48, 6), Font_Alignment.Left);
        _labelName.Fit = TextFit.Dots;
        _rootInfos = plate.CreateWidget(_depth++, plate.ShrinkBottom(14, 16, 12, 46));
        _gameChip = CreateChip("PanelDarkThin");
        _modeChip = CreateChip("PanelGreenBgThin");
        _labelCreator = _rootInfos.CreateLabel(Font_Style.Dynamic, _depth++, 20, _rootInfos.FullRect(), Font_Alignment.Right);
        _labelCreator.Fit = TextFit.Dots;
    }

    private (Sprite, Label) CreateChip(string sprite)
    {
        var plate = _rootInfos.CreateSlicedSprite(_depth++, sprite, _rootInfos.FullRect());
        return (plate, plate.CreateLabel(Font_Style.Bold, _depth++, 22, plate.FullRect()));
    }

    private void CreateStatus(Sprite plate)
    {
        _spriteStatus = plate.CreateSimpleSprite(_depth++, "IconOn", 44, 44, new Vector3(0, 20, 0));
        _labelCapacity = plate.CreateLabel(Font_Style.Bold, _depth++, 30, plate.ShrinkBottom(8, 8, 8, 48));
    }

    /// <summary>Resizes a chip to its text, or hides it if there is none, and returns the left edge of the next chip.</summary>
    private float ShowChip((Sprite Plate, Label Label) chip, string? text, float left)
    {
        // Without a text the edge is returned unchanged, so a hidden chip leaves no gap. A text
        // 41.3 wide at left 0 is rounded up to 42, the chip ends at 42 + 2 * 8 = 58, and the next
        // one starts at 64.
        chip.Plate.SetActive(text != null);
        if (text == null)
            return left;
        chip.Label.Text = text;
        var right = left + MathF.Ceiling(chip.Label.PrintedSize.X) + 2 * ChipMargin;
        chip.Plate.SetWidgetRect(_rootInfos.ShrinkLeft(left, right, 0, 0));
        return right + ChipGap;
    }

    private void RequestImage(NetworkRoomData room)
    {
        var icons = NetworkRoomsIcons.Instance;
        // A map known to ClassesManager brings its own icon; for any other the icon is requested
        // by the room's id.
        _map = ClassesManager.GetMapMeta(room.game, room.map);
        if (_map == null)
            icons.DownloadRoomIcon(room.id);
        else
            icons.StartTask(_map.DoLoadIcon());
        // Called at once, so that a picture already at hand appears without delay and that of a
        // previously bound room does not remain.
        ShowImage();
    }

    private void ShowImage()
    {
        // While a built-in map's icon is still null, the lookup falls through to the icon stored
        // under the room's id.
        var image = _map?.icon ?? NetworkRoomsIcons.Instance.GetRoomIcon(_room!.id);
        _iconMap.Texture = image;
        _iconMap.SetActive(image != null);
        _loading.active = image == null;
    }

    private void Join()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        // The click sounds in any case, but a full room is not joined. A locked room is passed on
        // like an open one, so the password is not handled here.
        if (_room is { IsFull: false })
            NetworkRoom.Join(_room);
    }
}
