namespace Quorvanel;

/// <content>Who he is, and the things of his own making that he has sent along.</content>
public sealed partial class RemotePlayer
{
    private readonly RemoteCraftedItems _crafted = new();
    private ItemTail3rd? _remoteTail;

    /// <summary>His picture.</summary>
    public Texture? avatar { get; private set; }

    public override ICraftedWear CraftedWear => _crafted;

    /// <summary>The id of his account.</summary>
    public string? BackendId { get; private set; }

    /// <summary>The number by which players find him.</summary>
    public string? QrvId { get; private set; }

    /// <param name="profile">Its id is the one that the room service vouches for.</param>
    /// <param name="look">Without one he has no figure until a state record brings it.</param>
    public void InitRemotePlayer(NetworkMsgPlayerData profile, NetworkMsgPlayerAppearanceData? look)
    {
        identify = profile.identify;
        BackendId = profile.account_id;
        QrvId = profile.qrv_id;
        ItemSkinsManager.CleanRemoteSkinsForPlayer(identify);
        RefreshRemotePlayer(profile);
        if (look != null)
            CompareAppearance(look);
    }

    /// <summary>Takes over the parts of a profile that are there.</summary>
    public void RefreshRemotePlayer(NetworkMsgPlayerData profile)
    {
        if (!string.IsNullOrEmpty(profile.nickName))
            nickName = profile.nickName;
        avatar = VETexture.TextureFromBytes(profile.avatar, limitSize: true) ?? avatar;
        if (profile.tailCustomized is { } tail)
            _remoteTail = new ItemTail3rd(tail.id, tail.content);
        foreach (var skin in profile.skinsCustomized ?? [])
            ItemSkinsManager.AddOrUpdateRemoteSkin(identify!, skin);
        _crafted.Receive(profile);
    }

    /// <summary>The skin that he wears, if he made it himself and lets others have it.</summary>
    public ItemSkin? GetSkinForExport()
    {
        var (mob, skin) = appearance switch
        {
            NetworkMsgPlayerAppearancePlayer figure => (ItemSkin.PlayerKind, figure.skin),
            NetworkMsgPlayerAppearanceHuman biped => (biped.mob, biped.skin),
            NetworkMsgPlayerAppearanceOthers creature => (creature.mob, creature.skin),
            _ => (null, null),
        };
        return _shareSkins && mob != null && skin != null ? ItemSkinsManager.GetRemoteSkin(identify!, mob, skin) : null;
    }

    /// <summary>Puts on the crafted things that he wears, now that they are baked.</summary>
    private void ShowCraftedItems()
    {
        RefreshPlayerModelItem(FindHeldItem());
        if (appearance != null && !isBlock && !tpvController.TryChangeModel(appearance))
            RefreshPlayerModel();
    }

    private void CleanProfile()
    {
        BackendId = QrvId = null;
        avatar = null;
        _crafted.Clear();
        _remoteTail = null;
    }
}
