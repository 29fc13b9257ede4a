namespace Quorvanel;

/// <content>What the game lets the player do, and how the player follows the own profile.</content>
public partial class LocalPlayer
{
    public bool canCraft, canHardness, canFly, isForceFlying;

    /// <summary>What the role's hand was when it was last asked.</summary>
    private VEItem? _usualItem;

    /// <summary>False while another screen stands in place of the HUD.</summary>
    private bool _isOnHud;

    public PlayerRole Role { get; private set; } = PlayerRole.Usual;

    /// <summary>Applies all of a role, and undoes what the last one had and this one has not.</summary>
    public void TakeRole(PlayerRole role)
    {
        Role = role;
        canCraft = role.CanCraft;
        canHardness = role.CanHardness;
        canFly = role.CanFly;
        isForceFlying = role.IsForceFlying;
        isUnseen = role.IsUnseen;
        isOnVehicle = role.IsOnVehicle;
        isOnParachute = role.IsOnParachute;
        isUntouchable = role.UntouchableSeconds > 0;
        _unTouchableTime = role.UntouchableSeconds;
        if (role.View is { } view)
            SetAngleOfView(view, refreshModel: false);
        equipedItem = _usualItem = role.Hand();
        _isOnHud = true;
        FollowProfile();
    }

    /// <summary>Takes what the role usually holds, after something else was used up.</summary>
    public void TakeUsualItem()
    {
        _usualItem = Role.Hand();
        RefreshPlayerModelItem(_usualItem);
    }

    /// <summary>On another screen the player may have changed clothes, weapon, materials or settings.</summary>
    private void NoticeReturnToHud()
    {
        if (Hud.active && !_isOnHud)
            FollowProfile();
        _isOnHud = Hud.active;
    }

    private void FollowProfile()
    {
        RefreshPlayerProfile();
        shareSkins = (byte)(VEPlayerData.Settings.ShareSkin ? 0x01 : 0);
        isAiming = false;
        appearance = Role.Look() ?? appearance;
        var usual = Role.Hand();
        if (equipedItem == _usualItem)
            equipedItem = usual;
        _usualItem = usual;
        RefreshPlayerModel();
        NetworkRoom.playerData?.RefreshNetworkMsgPlayer();
    }
}
