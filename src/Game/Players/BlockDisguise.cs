namespace Quorvanel;

/// <summary>
/// The model of a player who is disguised as a block, which either walks with the player or stands still like a real one.
/// </summary>
public sealed class BlockDisguise : VEComponent
{
    private PlayerModelBlock _movingBlock = null!;
    private VEChunkRenderer _staticBlock = null!;

    public DeathTumble Tumble { get; private set; } = null!;

    /// <summary>The node of the walking block, which spans the unit cube from the node's origin.</summary>
    public Transform MovingBlockContainer => _movingBlock.firstChild!;

    protected override void InitVEComponent()
    {
        Tumble = new DeathTumble(Transform);
        _movingBlock = CreateChild<PlayerModelBlock>("ModelBlockRenderer");
        _staticBlock = CreateChild<VEChunkRenderer>("ModelStaticBlockRenderer");
        _staticBlock.active = false;
    }

    public override void CleanVEComponent() => Show(null);

    /// <summary>Shows the block of an appearance, or nothing if it is no disguise or its block is unknown.</summary>
    public void Show(NetworkMsgPlayerAppearanceData? appearance)
    {
        Tumble.Reset();
        _movingBlock.CleanVEComponent();
        _staticBlock.CleanVEComponent();
        _staticBlock.active = false;

        if (appearance is NetworkMsgPlayerAppearanceMovingBlock { Block: not null } moving)
            ShowMoving(moving);
        else if (appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing)
            ShowStatic(block, standing.blockPos);
    }

    public void TurnTowards(Vector3 direction) => _movingBlock.DoUpdatePerFrame(direction);

    private void ShowMoving(NetworkMsgPlayerAppearanceMovingBlock look)
    {
        _movingBlock.id = look.id;
        _movingBlock.subId = look.subId;
        _movingBlock.status = PlayerModelBlockStatus.Moving;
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
        // The standing block is built like a part of its chunk, so its node is at the chunk's origin.
        _staticBlock.position = WorldPosition.ToWorldPosition(WorldPosition.ToChunkPosition(blockPos));
    }
}
