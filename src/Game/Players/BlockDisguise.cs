namespace Quorvanel;

/// <summary>The block that a player looks like: one that walks with him, or one that stands in the world like any other.</summary>
public sealed class BlockDisguise : VEComponent
{
    private const float TurnRate = 10;
    private const float TumbleSeconds = 1.2f, FallenAngle = 80;
    private const int SmokePuffs = 20;

    private VERenderer? _movingBlock;
    private VEChunkRenderer _staticBlock = null!;
    private double? _tumbleStart;
    private Vector3 _tumbleFrom;

    /// <summary>The walking block spans the unit cube from the origin of this.</summary>
    public Transform MovingBlockContainer { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        MovingBlockContainer = Transform.CreateChild("ModelBlockRenderer", new Vector3(-0.5f, 0, -0.5f));
        _staticBlock = CreateChild<VEChunkRenderer>("ModelStaticBlockRenderer");
        _staticBlock.InitVEComponent();
        _staticBlock.active = false;
    }

    public override void CleanVEComponent()
    {
        _tumbleStart = null;
        Show(null);
    }

    /// <summary>Shows the block of an appearance; nothing if it is no disguise, or its block is unknown.</summary>
    public void Show(NetworkMsgPlayerAppearanceData? appearance)
    {
        localRotation = Quaternion.Identity;
        VEPool<VERenderer>.instance.Release(_movingBlock);
        _movingBlock = null;
        _staticBlock.CleanVEComponent();
        _staticBlock.active = false;

        if (appearance is NetworkMsgPlayerAppearanceMovingBlock { Block: not null } moving)
            _movingBlock = new ItemBlock(moving.id, moving.subId).CreateRenderer(MovingBlockContainer);
        else if (appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing)
            ShowStatic(block, standing.blockPos);
    }

    public void TurnTowards(Vector3 direction) => forward = Vector3.Lerp(forward, direction, Time.Delta * TurnRate);

    /// <summary>Begins to tip over.</summary>
    public void Tumble(bool withSmoke)
    {
        _tumbleStart = Time.Real;
        _tumbleFrom = localEuler;
        if (withSmoke)
            Smoke();
    }

    public void UpdateTumble()
    {
        if (_tumbleStart is not { } start)
            return;
        var progress = (float)(Time.Real - start) / TumbleSeconds;
        if (progress > 1)
            _tumbleStart = null;
        else
            localEuler = _tumbleFrom with { X = VEEase.CubicIn(_tumbleFrom.X, FallenAngle, progress) };
    }

    private void ShowStatic(Block block, Vector3i blockPos)
    {
        var builder = MeshBuilder.instance;
        builder.Clear();
        NetworkRoom.logic?.BuildBlockAsStaticStatus(builder, blockPos, block);
        if (builder.ToMesh() is not { } mesh)
            return;
        _staticBlock.mesh = mesh;
        _staticBlock.sharedMaterials = builder.GetMaterials(BlocksManager.materials);
        _staticBlock.active = true;
        _staticBlock.RefreshMesh();
        // It is built as a part of its chunk.
        _staticBlock.position = WorldPosition.ToWorldPosition(WorldPosition.ToChunkPosition(blockPos));
    }

    private void Smoke()
    {
        var light = VELightMap.GetEnvironmentColor(position);
        for (var i = 0; i < SmokePuffs; i++)
        {
            ParticlesManager.instance.DelayedParticles.Add(new VEDelayedParticle
            {
                DeltaTime = GameRandom.Shared.Between(0, 0.5f),
                Type = ParticleType.instantSpell,
                Position = position + new Vector3(0, 1.4f, 0) + GameRandom.Shared.InsideSphere(),
                Direction = Vector3.UnitY,
                EnvironmentLight = light,
            });
        }
    }
}
