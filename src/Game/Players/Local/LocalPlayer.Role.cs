namespace Quorvanel;

/// <content>Applies the role that the game gives to the player, and changes of the player's profile.</content>
public partial class LocalPlayer
{
    public bool canCraft, canHardness, canFly, isForceFlying;

    /// <summary>The role's usual item when <see cref="PlayerRole.Hand"/> was last called.</summary>
    private VEItem? _usualItem;

    /// <summary>Whether the HUD is visible, and not another screen.</summary>
    private bool _isOnHud;

    public PlayerRole Role { get; private set; } = PlayerRole.Usual;

    /// <summary>Applies all properties of a role, and removes everything that the previous role had.</summary>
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
        SetUnTouchable(role.UntouchableSeconds);
        if (role.View is { } view)
            SetAngleOfView(view, refreshModel: false);
        equipedItem = _usualItem = role.Hand();
        _isOnHud = true;
        appearance = role.Look() ?? appearance;
        FollowProfile();
        RefreshPlayerModel();
    }

    /// <summary>Gives the player the role's usual item, after another one was used up.</summary>
    public void TakeUsualItem()
    {
        _usualItem = Role.Hand();
        RefreshPlayerModelItem(_usualItem);
    }

    /// <summary>
    /// Applies the profile after the return from another screen, where the player may have changed clothes, weapon, materials or
    /// settings. It changes nothing else, because an emote may already be playing, or a gun is being reloaded.
    /// </summary>
    private void NoticeReturnToHud()
    {
        if (Hud.active && !_isOnHud)
        {
            FollowProfile();
            mcController.ApplySettings();
            ChangeClothes(Role.Look() ?? appearance);
            FollowUsualItem();
        }
        _isOnHud = Hud.active;
    }

    private void FollowProfile()
    {
        RefreshPlayerProfile();
        isAiming = false;
        NetworkRoom.playerData?.RefreshNetworkMsgPlayer();
    }

    private void FollowUsualItem()
    {
        var old = equipedItem;
        var usual = Role.Hand();
        if (equipedItem == _usualItem)
            equipedItem = usual;
        _usualItem = usual;
        // Whatever is not a gun may have been edited, or have another skin.
        if (equipedItem != old || equipedItem is not ItemGun)
            ShowHeldItem();
    }
}
