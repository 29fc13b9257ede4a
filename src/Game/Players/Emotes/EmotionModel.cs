namespace Quorvanel;

/// <summary>
/// The figure that replaces a player's classic figure while an emote plays. It looks the same, but can bend waist, elbows and
/// knees.
/// </summary>
public sealed class EmotionModel : VEComponent
{
    private const string HelmetNode = "ArmorHead";

    /// <summary>The pieces of armour, with the nodes of the classic figure that carry them.</summary>
    private static readonly (string Name, string[] Nodes)[] _armorParts =
    [
        ("armor_helmet", [HelmetNode]),
        ("armor_chest", ["ArmorBody", "ArmorRightArm", "ArmorLeftArm"]),
        ("armor_leggings", ["ArmorRightLeg", "ArmorLeftLeg"]),
        ("armor_feet", ["ArmorRightBoot", "ArmorLeftBoot"]),
    ];

    private readonly Material _skinMaterial = ItemSkinsManager.SkinMaterial;
    private List<Transform> _bones = [];
    private Animator _animator = null!;
    private SkinnedMeshRenderer _mesh_player = null!;
    private SkinnedMeshRenderer[] _armor = [];
    private Transform _craftedHelmet = null!;

    protected override void InitVEComponent()
    {
        _bones = EmotionArmature.CreateBonesHierarchy(Transform);
        _craftedHelmet = Bone("head").CreateChild("crafted_helmet");
        _animator = GameObject.AddComponent<Animator>();
        _animator.Bind(EmotionController.Shared);
        _animator.Advance(0);
        _mesh_player = CreateRenderer("player");
        _armor = Array.ConvertAll(_armorParts, part => CreateRenderer(part.Name));
    }

    public override void CleanVEComponent() => VEPool<VERenderer>.instance.ReleaseFirstLevel(_craftedHelmet);

    /// <summary>Shows the body with a skin, without armour and in its usual proportions.</summary>
    public void SetSkin(Texture? texture)
    {
        _mesh_player.Mesh = EmotionMeshes.Of(MobPlayer.ShapeFor(texture));
        _mesh_player.Material = _skinMaterial;
        _skinMaterial.Texture = texture;
        SetScales(Vector3.One, Vector3.One, Vector3.One, Vector3.One);
        foreach (var renderer in _armor)
            renderer.IsVisible = false;
        localPosition = Vector3.Zero;
        CleanVEComponent();
    }

    /// <summary>Copies the skin, the proportions and the armour of a player's figure.</summary>
    public void DuplicateProperties(MobPlayer player)
    {
        SetSkin(player.skinTexture);
        SetScales(player.ScaleH, player.ScaleB, player.ScaleA, player.ScaleL);
        localPosition = player.localPosition with { Y = (player.ScaleL.Y - 1) * MobHuman.LimbLength };

        ItemArmor?[] pieces = [player.ArmorH, player.ArmorC, player.ArmorL, player.ArmorB];
        for (var i = 0; i < pieces.Length; i++)
        {
            if (pieces[i] is ItemDefaultArmor)
                ShowArmor(_armor[i], _armorParts[i].Nodes, player);
        }
        if (player.ArmorH is { } helmet and not ItemDefaultArmor)
            ShowCraftedHelmet(helmet, player.Transform.FindBelow(HelmetNode)!);
    }

    /// <summary>Starts an emote immediately. An unknown id is finished in the next frame.</summary>
    public void PlayAnimation(int id)
    {
        _animator.SetInteger(EmotionController.ActionId, id);
        ResetAnimation();
    }

    /// <summary>Returns the id of the last emote.</summary>
    public int GetAnimationId() => _animator.GetInteger(EmotionController.ActionId);

    /// <summary>Restarts the current emote.</summary>
    public void ResetAnimation()
    {
        _animator.Play(EmotionController.Start);
        _animator.Advance(0);
    }

    /// <summary>Returns whether the emote is over. The two falls never end, because their last pose stays.</summary>
    public bool IsFinished() => _animator.GetState() == EmotionController.End && _animator.GetProgress() > 0;

    private static void ShowArmor(SkinnedMeshRenderer renderer, string[] nodes, MobPlayer player)
    {
        var worn = nodes.SelectMany(node => player.Transform.FindBelow(node)!.GameObject.GetComponentsBelow<VERenderer>())
            .ToList();
        if (worn.Count == 0 || worn.Exists(piece => piece.sharedMesh == null))
            return;
        renderer.Mesh = EmotionMeshes.Of(worn);
        renderer.Material = worn[0].sharedMaterial?.Copy();
        renderer.IsVisible = true;
    }

    /// <param name="node">The node at which the player's figure wears the helmet.</param>
    private void ShowCraftedHelmet(ItemArmor helmet, Transform node)
    {
        _craftedHelmet.LocalPosition = node.LocalPosition * EmotionArmature.TexelSize;
        _craftedHelmet.LocalRotation = node.LocalRotation;
        _craftedHelmet.LocalScale = node.LocalScale * EmotionArmature.TexelSize;
        helmet.CreateRenderer(_craftedHelmet);
    }

    /// <summary>Sets the scales of all parts. Head and arms are children of the body, so they are divided by its scale.</summary>
    private void SetScales(Vector3 head, Vector3 body, Vector3 arms, Vector3 legs)
    {
        Bone("body").LocalScale = body;
        Bone("head").LocalScale = head / body;
        Bone("right_arm").LocalScale = Bone("left_arm").LocalScale = arms / body;
        Bone("right_leg").LocalScale = Bone("left_leg").LocalScale = legs;
    }

    private Transform Bone(string name) => _bones[EmotionArmature.GetBoneIndex(name)];

    private SkinnedMeshRenderer CreateRenderer(string name)
    {
        var renderer = CreateChild<SkinnedMeshRenderer>(name);
        renderer.Bones = _bones;
        return renderer;
    }
}
