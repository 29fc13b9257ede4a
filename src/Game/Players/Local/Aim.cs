namespace Quorvanel;

/// <summary>What a player is aiming at: a character of the map, another player, or a block.</summary>
public readonly struct Aim
{
    /// <summary>The ray from the player's eye or finger.</summary>
    public Ray Ray { get; init; }

    public NpcData? Npc { get; private init; }
    public HitPlayerInformation? Player { get; private init; }

    /// <summary>The block, which may be empty, with its cell and the cell in front of the visible side.</summary>
    public DataBlock Block { get; private init; }
    public Vector3i Pos { get; private init; }
    public Vector3i PrevPos { get; private init; }

    /// <summary>The normal of the visible side; zero if the player's eyes are inside the block.</summary>
    public Vector3i Normal => PrevPos - Pos;

    public Vector3 Center => Pos + new Vector3(0.5f);

    /// <summary>Finds what is in view. If there are a character and a player, the nearer one counts.</summary>
    /// <param name="distance">The maximum distance of blocks.</param>
    /// <param name="pickFluid">Whether water and lava are in view, and not what lies below them.</param>
    public static Aim Find(LocalPlayer player, MapManager manager, Ray ray, float distance, bool pickFluid)
    {
        var aim = new Aim { Ray = ray };
        var npc = manager.GetHitNpcInformation(ray, VEConfiguration.meleeDistance);
        var other = VERaycastPlayer.Raycast(player, manager.map, ray, VEConfiguration.meleeDistance).Player;
        if (other?.player is RemotePlayer { FilledCell: { } cell })
        {
            // Who stands there as a block is only in view where that block is: the outline would otherwise reveal them.
            aim = aim.WithBlock(manager, VEConfiguration.meleeDistance, pickFluid, player.canCraft);
            if (!aim.IsBlockOf(cell))
                other = null;
        }
        if (npc == null && other == null)
            return aim.WithBlock(manager, distance, pickFluid, player.canCraft);
        var isNpcNearer = other is not { } hit || npc != null
            && Vector3.DistanceSquared(player.position, npc.mob.position) <= Vector3.DistanceSquared(player.position, hit.hitPosition);
        return isNpcNearer ? aim with { Npc = npc } : aim with { Player = other };
    }

    private Aim WithBlock(MapManager manager, float distance, bool pickFluid, bool canCraft)
    {
        var aim = Cast(manager, distance, pickFluid, pickInvisible: canCraft);
        // Builders can remove invisible lights, but look through the invisible walls around their plot.
        return aim.Block.block is InvisibleBlock && !manager.IsValidCraftPosition(aim.Pos)
            ? Cast(manager, distance, pickFluid, pickInvisible: false)
            : aim;
    }

    private Aim Cast(MapManager manager, float distance, bool pickFluid, bool pickInvisible)
    {
        var block = MapRaycast.Raycast(
            manager.map, Ray, distance, out var pos, out var prevPos, pickFluid, pickInvisible: pickInvisible);
        return this with { Block = block, Pos = pos, PrevPos = prevPos };
    }

    /// <summary>Whether the block in view stands in this cell, or has its lower half there.</summary>
    private bool IsBlockOf(Vector3i cell) =>
        Block.hasValue && cell == (Block is { block: DoublePlantBlock, additional: true } ? Pos + Vector3i.down : Pos);
}
