namespace Quorvanel;

/// <summary>
/// Stands in for a player's figure while an emote plays. It has the same looks, and a waist, elbows and knees that bend.
/// </summary>
public sealed class EmotionModel : VEComponent
{
    private const string HelmetNode = "ArmorHead";

    /// <summary>Each piece of armour, with the nodes of a player's figure on which it is worn.</summary>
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

    public void InitEmotionModel()
    {
        InitVEComponent();
        _bones = EmotionArmature.CreateBonesHierarchy(Transform);
        _craftedHelmet = Bone("head").CreateChild("crafted_helmet");
        _animator = GameObject.AddComponent<Animator>();
        _animator.Bind(EmotionController.Shared);
        _animator.Advance(0);
        _mesh_player = CreateRenderer("player");
        _armor = Array.ConvertAll(_armorParts, part => CreateRenderer(part.Name));
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        VEPool<VERenderer>.instance.ReleaseFirstLevel(_craftedHelmet);
    }

    /// <summary>Shows the bare body, at its usual size.</summary>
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

    /// <summary>Takes on the skin, the proportions and the armour of a player's figure.</summary>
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

    /// <summary>Begins an emote at once. An id that is none is finished with the next frame.</summary>
    public void PlayAnimation(int id)
    {
        _animator.SetInteger(EmotionController.ActionId, id);
        ResetAnimation();
    }

    /// <summary>The id that was played last.</summary>
    public int GetAnimationId() => _animator.GetInteger(EmotionController.ActionId);

    /// <summary>Plays the same emote again.</summary>
    public void ResetAnimation()
    {
        _animator.Play(EmotionController.Start);
        _animator.Advance(0);
    }

    /// <summary>Never true of the two falls, whose last pose stays.</summary>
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

    /// <param name="node">Where the player's figure wears it.</param>
    private void ShowCraftedHelmet(ItemArmor helmet, Transform node)
    {
        _craftedHelmet.LocalPosition = node.LocalPosition * EmotionArmature.TexelSize;
        _craftedHelmet.LocalRotation = node.LocalRotation;
        _craftedHelmet.LocalScale = node.LocalScale * EmotionArmature.TexelSize;
        helmet.CreateRenderer(_craftedHelmet);
    }

    /// <summary>Head and arms hang on the body, whose scale they must undo.</summary>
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
