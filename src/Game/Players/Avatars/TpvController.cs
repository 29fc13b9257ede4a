namespace Quorvanel;

/// <summary>
/// The third-person body of a player, with name tag, shadow and tail. It shows the state of its owner, who is a local or a remote
/// player.
/// </summary>
public sealed partial class TpvController : VEComponent
{
    /// <summary>The distance between the top of the head and the name tag.</summary>
    private const float TagGap = 0.4f;

    private const float DisguiseHeight = 1, DeadHeight = 0.5f;

    /// <summary>The speed, in blocks per second, at which the name tag follows the head of a player who falls or dismounts.</summary>
    private const float TagSpeed = 1.5f;

    /// <summary>
    /// The minimum distance of the camera for showing the local player's own body. From nearer, the head would fill the view.
    /// </summary>
    private const float MinBodyDistance = 0.9f;

    /// <summary>
    /// The minimum distance of the camera for the local player's own name tag, which would otherwise cover the target.
    /// </summary>
    private const float MinOwnTagDistance = 3.5f;

    /// <summary>The minimum distance of the camera for other players' name tags, which would otherwise fill the view.</summary>
    private const float MinTagDistance = 1.2f;

    private readonly VELightMap _lightMap = new();
    private PlayerBase _owner = null!;
    private DeathTumble _tumble = null!;
    private bool _hasShadow;
    private float _tagHeight;

    /// <summary>
    /// The parent of the models. The name tag and emojis are outside it, so that they neither fall nor change colour with the
    /// models.
    /// </summary>
    private Transform _body = null!;

    public Avatar Avatar { get; private set; } = null!;

    public PlayerHud Hud { get; private set; } = null!;

    /// <summary>The parent node of playing emojis.</summary>
    public Transform Emojis { get; private set; } = null!;

    /// <summary>The height of the figure as it is shown. Emotes are played on foot, without the mount.</summary>
    private float FigureHeight => _owner.isBlock ? DisguiseHeight
        : _owner.IsKilled ? DeadHeight
        : PlayingEmotion != null ? Avatar.Height
        : Avatar.Height + Avatar.Rise;

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PlayerBase>()!;
        Emojis = CreateChild("Emojis");
        Hud = CreateChild<PlayerHud>("Hud");
        Hud.MinViewerDistance = _owner is LocalPlayer ? MinOwnTagDistance : MinTagDistance;
        Hud.active = false;
        _body = CreateChild("Body");
        Avatar = new Avatar(_body, _owner.CraftedWear);
        _tumble = new DeathTumble(_body);
        _emotionMob = EmotionsManager.CreateInstance(_body);
        _emotionMob.active = false;
        layer = VEConfiguration.LayerTpvModels;
    }

    public override void CleanVEComponent()
    {
        StopEmotion(sendMessage: true);
        _hasShadow = false;
        RemoveShadow();
        _tumble.Reset();
        Hud.active = false;
        CloseViewer.Hide(_body, false);
        Avatar.Release();
        _lightMap.ReleaseMaterials();
    }

    /// <summary>Rebuilds the model. The held item, the tail and the texts of the name tag must be set again afterwards.</summary>
    public void RefreshPlayerModel(NetworkMsgPlayerAppearanceData appearance)
    {
        CleanVEComponent();
        Avatar.Show(appearance, canRide: !_owner.isOnRail && !_owner.IsSitDown);
        Avatar.Face(_owner.headDirection);
        var isHidden = appearance is NetworkMsgPlayerAppearanceStaticBlock;
        Hud.active = !isHidden;
        _hasShadow = !isHidden && !_owner.IsSitDown;
        PlaceTag(FigureHeight);
        RefreshMaterials();
    }

    /// <summary>
    /// Changes the clothes of the model, and keeps its pose. Returns false if the appearance needs another model.
    /// </summary>
    public bool TryChangeModel(NetworkMsgPlayerAppearanceData appearance)
    {
        if (!Avatar.TryChange(appearance))
            return false;
        PlaceTag(FigureHeight);
        DressEmotion();
        RefreshMaterials();
        return true;
    }

    public void RefreshPlayerModelItem(VEItem? item)
    {
        Avatar.Hold(item);
        RefreshMaterials();
    }

    public void RefreshPlayerModelTail(ItemTail? tail) => Avatar.SetTail(tail);

    /// <summary>Applies the light at the player's position to new parts of the model, such as armour or a mount.</summary>
    public void RefreshMaterials() => _lightMap.RefreshMaterials(_body, _owner.position);

    public void RefreshPlayerHud(bool showIcon, string? nickName, string? subtitle) =>
        Hud.SetHud(showIcon, nickName ?? "", subtitle);

    /// <summary>Plays an emoji above the name tag.</summary>
    public void PlayEmoji(VEEmoji? emoji) => emoji?.Spawn(Emojis, Hud.localPosition + new Vector3(0, 0.4f, 0));

    /// <summary>Removes the shadow until the next update, as for a player who is out of sight.</summary>
    public void RemoveShadow() => VEShadowsManager.UpdateShadow(_owner, null, 0);

    /// <summary>Updates the body. The owner calls this once a frame, after moving.</summary>
    public void DoUpdateTpvController()
    {
        _lightMap.Follow(_owner.position);
        UpdateTag();
        CloseViewer.Hide(_body, !_owner.IsKilled && IsInTheWay());
        EmojisManager.ReleaseFinishedEmojis(Emojis);
        _tumble.Update();
        if (!_owner.IsKilled)
        {
            UpdateLiving();
            return;
        }
        StopEmotionToDead();
        RemoveShadow();
    }

    /// <summary>
    /// Plays the death of the model: an emote of the classic figure, the model's own animation, or a simple fall.
    /// </summary>
    public void DoPlayDeadAnimation()
    {
        if (Avatar.Model is MobPlayer)
        {
            Avatar.Dismount();
            PlayEmotionDead();
        }
        else if (!Avatar.TryDie())
        {
            _tumble.Start(_owner);
        }
    }

    protected override void OnDisable()
    {
        StopEmotion(sendMessage: true);
        EmojisManager.ReleaseEmojis(Emojis);
        RemoveShadow();
    }

    private bool IsInTheWay() => _owner is LocalPlayer local
        ? local.mcController.DistanceFromHead < MinBodyDistance
        : CloseViewer.IsInside(position, Hud.localPosition.Y);

    private void UpdateTag()
    {
        if (!Hud.active)
            return;
        PlaceTag(VEMath.MoveTowards(_tagHeight, FigureHeight, TagSpeed * Time.Delta));
        Hud.isSneaking = _owner.isSneaking;
        Hud.LookAtTransform(VECamera.cameraTransform);
        Hud.SetEnvironmentLight(_lightMap.EnvironmentLight);
    }

    private void PlaceTag(float height)
    {
        _tagHeight = height;
        Hud.SetLocalPosition(new Vector3(0, height + TagGap, 0));
    }

    private void UpdateLiving()
    {
        Avatar.Follow(_owner);
        _tumble.StandUp();
        if (_hasShadow)
            VEShadowsManager.UpdateShadow(_owner, MapsManager.activedMap, 0.1f);
        UpdateEmotion();
    }
}
