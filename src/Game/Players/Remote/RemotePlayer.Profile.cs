namespace Quorvanel;

/// <content>The player's profile, and the items of the player's own making.</content>
public sealed partial class RemotePlayer
{
    private readonly RemoteCraftedItems _crafted;
    private ItemTail3rd? _remoteTail;
    private Texture? _avatar;

    public RemotePlayer() => _crafted = new RemoteCraftedItems(this);

    public override Texture? avatar => _avatar;

    public override ICraftedWear CraftedWear => _crafted;

    /// <summary>The id of the player's account.</summary>
    public string? AccountId { get; private set; }

    /// <summary>The number by which others can find the player.</summary>
    public string? QrvId { get; private set; }

    /// <param name="profile">The profile, with the id that the room service has confirmed.</param>
    /// <param name="look">The appearance. Without one, the player is invisible until a state message contains it.</param>
    public void InitRemotePlayer(NetworkMsgPlayerData profile, NetworkMsgPlayerAppearanceData? look)
    {
        identify = profile.identify;
        AccountId = profile.account_id;
        QrvId = profile.qrv_id;
        ItemSkinsManager.CleanRemoteSkinsForPlayer(identify);
        RefreshRemotePlayer(profile);
        if (look != null)
            CompareAppearance(look);
    }

    /// <summary>Applies all values that a profile contains.</summary>
    public void RefreshRemotePlayer(NetworkMsgPlayerData profile)
    {
        if (!string.IsNullOrEmpty(profile.nickName))
            nickName = profile.nickName;
        _avatar = VETexture.TextureFromBytes(profile.avatar, limitSize: true) ?? _avatar;
        if (profile.tailCustomized is { } tail)
        {
            _remoteTail = new ItemTail3rd(tail.id, tail.content);
            if (appearance != null)
                ShowTail();
        }
        foreach (var skin in profile.skinsCustomized ?? [])
            ItemSkinsManager.AddOrUpdateRemoteSkin(identify!, skin);
        _crafted.Receive(profile);
    }

    /// <summary>Returns the player's skin if the player has made and shared it; otherwise null.</summary>
    public ItemSkin? GetSkinForExport()
    {
        var (mob, skin) = appearance switch
        {
            NetworkMsgPlayerAppearancePlayer figure => (ItemSkin.PlayerKind, figure.skin),
            NetworkMsgPlayerAppearanceHuman biped => (biped.mob, biped.skin),
            NetworkMsgPlayerAppearanceOthers creature => (creature.mob, creature.skin),
            _ => (null, null),
        };
        return _shareSkins && mob != null ? ItemSkinsManager.GetRemoteSkin(identify, mob, skin) : null;
    }

    /// <summary>Shows the crafted items in the player's appearance when they are baked.</summary>
    private void ShowCraftedItems()
    {
        RefreshPlayerModelItem(FindHeldItem());
        if (appearance != null && !isBlock && !tpvController.TryChangeModel(appearance))
            RefreshPlayerModel();
    }

    private void CleanProfile()
    {
        AccountId = QrvId = null;
        _avatar = null;
        _crafted.Clear();
        _remoteTail = null;
    }
}
