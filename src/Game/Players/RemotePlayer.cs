/*
 * Fills a player from network messages: InitRemotePlayer sets identity, name and appearance before
 * it refreshes the model, while RefreshRemotePlayer alone updates just the name, and keeps the old
 * one if the message has none.
 */
namespace Quorvanel;

/// <summary>A player at another machine.</summary>
public sealed class RemotePlayer : PlayerBase
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetRemote>();
    }

    public void InitRemotePlayer(NetworkMsgPlayerData profile, NetworkMsgPlayerAppearanceData? appearance)
    {
        identify = profile.identify;
        RefreshRemotePlayer(profile);
        this.appearance = appearance;
        RefreshPlayerModel();
    }

    /// <summary>Takes over what has changed in his profile.</summary>
    public void RefreshRemotePlayer(NetworkMsgPlayerData profile) => nickName = profile.nickName ?? nickName;

    /// <summary>
    /// Only stores the item; null means an empty hand.
    /// </summary>
    public override void RefreshPlayerModelItem(VEItem? item) => equipedItem = item;

    /// <summary>
    /// The outline copies the container's position and rotation once, so it needs another call
    /// after the block moves.
    /// </summary>
    public void ShowCursorForMovingBlock() => VECursor.ShowCursorMovingBlock(Disguise.MovingBlockContainer);

    protected override void OnPlayerUpdated() { }
}
