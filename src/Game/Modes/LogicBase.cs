namespace Quorvanel;

/// <summary>The rules of a room's game.</summary>
public abstract class LogicBase
{
    public readonly VETimer timer = new();
    public GameStatus status;

    /// <summary>Whether the local player's role in the round forbids that others see what he holds.</summary>
    public virtual bool HidesHeldItem => false;

    /// <summary>Whom a player's line of fire hits.</summary>
    public virtual HitPlayerInformation? GetHitPlayerInformation(PlayerBase player, Segment segment) => null;

    /// <summary>Whom a player can reach with his hand.</summary>
    public HitPlayerInformation? GetHitPlayerInformation(PlayerBase player, Ray ray) =>
        GetHitPlayerInformation(player, new Segment(ray, VEConfiguration.meleeDistance));

    /// <summary>Something of the local player's has exploded.</summary>
    public virtual void HandleExplorsionHitPlayers(Vector3 center, float radius, float damage) { }

    public virtual bool ReceiveFallDamageDuringGame() => false;

    /// <summary>How the others see the local player, if not as he wants.</summary>
    public virtual NetworkMsgPlayerAppearanceData? OverridedAppearance() => null;

    /// <summary>What the game tells the others of the local player.</summary>
    public virtual byte[]? GetGameRelatedData() => null;

    public virtual void OnRemotePlayerDisconnected(string playerId) { }

    /// <summary>The line below a player's name.</summary>
    public virtual string? GetPlayerSubTitle(PlayerBase player) => null;

    /// <summary>How many of an item the local player has gained in this round.</summary>
    public virtual int CountMatchItem(VEItem item) => 0;

    /// <summary>Uses up one of them.</summary>
    public virtual void ConsumeMatchItem(VEItem item) { }

    /// <summary>Whether the local player is the impostor. If so, he has struck, and his weapon needs its rest.</summary>
    public virtual bool StrikeAsImpostor() => false;

    /// <summary>A painting was hung for as long as the room lasts.</summary>
    public virtual void AddPutPaintingAction(NetworkMsgPlayerActionPutPainting action) { }

    /// <summary>Builds all faces of a block that a player stands still as, lit like a block in that cell.</summary>
    public void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block)
    {
        if (MapsManager.activedMap is not { } map)
            return;
        var cell = new DataBlock(block) { subId = block.subId };
        var inChunk = WorldPosition.ToBlockPosition(blockPos);
        block.builder.BuildY(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildX(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildZ(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        BlockLightBuilder.Build(builder, map, blockPos);
    }
}
