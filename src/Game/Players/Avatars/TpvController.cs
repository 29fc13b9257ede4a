namespace Quorvanel;

/// <summary>
/// The body of a player as others see it, with his name tag, shadow and tail. It decides nothing: it shows the state of
/// the player above it, who is at this machine or at another one. Its emotes are in the other file.
/// </summary>
public sealed partial class TpvController : VEComponent
{
    /// <summary>From the top of a head to the name tag.</summary>
    private const float TagGap = 0.4f;

    private const float DisguiseHeight = 1;

    /// <summary>With the camera pushed nearer than this by a wall, a player would see nothing but his own head.</summary>
    private const float NearestOwnBody = 0.9f;

    /// <summary>With the camera nearer than this, a player's own tag would cover what he aims at.</summary>
    private const float NearestOwnTag = 3.5f;

    /// <summary>Another player's tag would fill the view from nearer than this.</summary>
    private const float NearestTag = 1.2f;

    private readonly VELightMap _lightMap = new();
    private PlayerBase _owner = null!;
    private DeathTumble _tumble = null!;
    private bool _hasShadow;

    /// <summary>Holds the models. Tag and emojis are beside it: they neither fall with them nor take their tint.</summary>
    private Transform _body = null!;

    public Avatar Avatar { get; private set; } = null!;

    public PlayerHud Hud { get; private set; } = null!;

    /// <summary>The node below which emojis play.</summary>
    public Transform Emojis { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _owner = GameObject.GetComponentInParents<PlayerBase>()!;
        Emojis = CreateChild("Emojis");
        Hud = CreateChild<PlayerHud>("Hud");
        Hud.InitVEComponent();
        Hud.MinViewerDistance = _owner is LocalPlayer ? NearestOwnTag : NearestTag;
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
        base.CleanVEComponent();
        StopEmotion(sendMessage: true);
        _hasShadow = false;
        RemoveShadow();
        _tumble.Reset();
        Hud.active = false;
        CloseViewer.Hide(_body, false);
        EmojisManager.ReleaseEmojis(Emojis);
        Avatar.Release();
        _lightMap.ForgetMaterials();
    }

    /// <summary>Builds the model anew. Item, tail and the texts of the tag must be given again afterwards.</summary>
    public void RefreshPlayerModel(NetworkMsgPlayerAppearanceData appearance)
    {
        CleanVEComponent();
        Avatar.Show(appearance, canRide: !_owner.isOnRail && !_owner.IsSitDown);
        Avatar.Face(_owner.headDirection);
        var isHidden = appearance is NetworkMsgPlayerAppearanceStaticBlock;
        Hud.active = !isHidden;
        _hasShadow = !isHidden && !_owner.IsSitDown;
        PlaceTag();
        RefreshMaterials();
    }

    /// <summary>Changes what the model wears, and keeps its pose. Returns false where only a new model will do.</summary>
    public bool TryChangeModel(NetworkMsgPlayerAppearanceData appearance)
    {
        if (!Avatar.TryChange(appearance))
            return false;
        PlaceTag();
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

    /// <summary>Brings what the model was given later, such as armour or a mount, into the light of its place.</summary>
    public void RefreshMaterials() => _lightMap.RefreshMaterials(_body, _owner.position);

    public void RefreshPlayerHud(bool showIcon, string? nickName, string? subtitle) =>
        Hud.SetHud(showIcon, nickName ?? "", subtitle);

    /// <summary>Lets a sign rise above the tag.</summary>
    public void PlayEmoji(VEEmoji? emoji) => emoji?.Spawn(Emojis, Hud.localPosition + new Vector3(0, 0.4f, 0));

    /// <summary>Takes the shadow away until the next update, as for a player who is out of sight.</summary>
    public void RemoveShadow() => VEShadowsManager.UpdateShadow(_owner, null, 0);

    /// <summary>Called by the owner once in each frame, after he has moved.</summary>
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

    /// <summary>The classic figure dies by an emote, and what has no death of its own falls over.</summary>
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
        ? local.mcController.DistanceFromHead < NearestOwnBody
        : CloseViewer.IsInside(position, Hud.localPosition.Y);

    private void UpdateTag()
    {
        if (!Hud.active)
            return;
        Hud.LookAtTransform(VECamera.cameraTransform);
        Hud.SetEnvironmentLight(_lightMap.EnvironmentLight);
    }

    private void PlaceTag()
    {
        var height = _owner.isBlock ? DisguiseHeight : Avatar.Height;
        Hud.SetLocalPosition(new Vector3(0, height + TagGap ?? 0, 0));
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
