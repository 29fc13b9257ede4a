/*
 * Turns breaking, hit and trodden blocks, and also blood and snowballs, into bursts of particles.
 * The spawning methods test one point with CheckSpawnParticle and, if it passes, read the light
 * once for the whole burst. Textured crumbs go through DoSpawnBlockParticle, which takes a
 * particle from the shared pool through DoSpawnParticle and then replaces its texture and
 * material. Blood, smoke and bullet holes call DoSpawnParticle directly and keep the common ones.
 */
namespace Quorvanel;

/// <content>The particles of things that are broken, hit or stepped on.</content>
public sealed partial class ParticlesManager
{
    /// <summary>
    /// Asks for a random face. It must be tested before the modulo that picks a face, as -1 % 6 is
    /// -1, which is no index.
    /// </summary>
    private const int AnyFace = -1;
    /// <summary>The sub-type of the planks whose crumbs replace those of blocks without a texture.</summary>
    private const int JunglePlanks = 3;

    /// <summary>Spawns the 48 crumbs of a block that breaks.</summary>
    public void SpawnBlockCrackParticle(Map? map, Vector3i blockPos, byte id, int subId)
    {
        var center = blockPos + new Vector3(0.5f);
        if (!CheckSpawnParticle(center))
            return;
        // The light is that of the local player's place; the block's centre only stands in when no
        // player is active.
        var light = VELightMap.GetEnvironmentColor(PlayersManager.activeLocalPlayer?.position ?? center);
        var block = BlocksManager.GetBlock(id, subId);
        for (var i = 0; i < 4 * 4 * 3; i++)
        {
            // Integer division splits i into a grid of 4 x 4 x 3, and only the offset is divided
            // by 4. For i = 27 the cell is (3, 2, 1) and the offset (0.875, 0.625, 0.625).
            var pos = blockPos + new Vector3(i % 4 + 0.5f, i / 4 % 4 + 0.5f, i / 16 + 1.5f) / 4;
            DoSpawnBlockParticle(map, ParticleType.blockCrack, pos, Vector3.Zero, block, AnyFace, light);
        }
    }

    /// <summary>Spawns dust at the side of a block that is being hit.</summary>
    public void SpawnBlockDustParticle(Map? map, Vector3i blockPos, Vector3 nor, byte id, int subId)
    {
        var center = blockPos + new Vector3(0.5f);
        if (!CheckSpawnParticle(center))
            return;
        // For a unit normal along an axis, this is 0.01 outside the face, and the light is read
        // there too.
        center += nor * 0.51f;
        var light = VELightMap.GetEnvironmentColorNoAdjust(center);
        var across = nor.X != 0 ? Vector3.UnitY : Vector3.UnitX;
        var along = nor.X != 0 || nor.Y != 0 ? Vector3.UnitZ : Vector3.UnitY;
        for (var i = 0; i < 9; i++)
        {
            // A 3 x 3 grid on the face in steps of a quarter block: i = 5 gives +0.25 across and 0
            // along.
            var pos = center + (across * (i % 3 - 1) + along * (i / 3 - 1)) / 4;
            SpawnDust(map, pos, nor * GameRandom.Shared.Between(0.06f, 0.1f), BlocksManager.GetBlock(id, subId), FaceOf(nor), light);
        }
    }

    public void SpawnBlockImpactDustParticle(Map? map, Vector3 pos, Vector3 nor, DataBlock block) =>
        SpawnBlockImpactDustParticle(map, pos, nor, block.blockID, block.subId);

    /// <summary>Spawns dust, smoke and a hole where a bullet hits a block.</summary>
    public void SpawnBlockImpactDustParticle(Map? map, Vector3 pos, Vector3 nor, byte blockId, int blockSubId)
    {
        // An unknown block ends here, so it gets no smoke or hole either.
        if (!CheckSpawnParticle(pos) || BlocksManager.GetBlock(blockId, blockSubId) is not { } block)
            return;
        var light = VELightMap.GetEnvironmentColorNoAdjust(pos + nor * 0.5f);
        for (var left = GameRandom.Shared.Next(5, 8); left > 0; left--)
            SpawnDust(map, pos, nor * GameRandom.Shared.Between(0.1f, 0.2f), block, FaceOf(nor), light);
        for (var left = GameRandom.Shared.Next(4, 8); left > 0; left--)
            DoSpawnParticle(map, ParticleType.smoke, pos, nor / 32, light);
        // Lifted by 1/32 of a block, the hole does not lie in the plane of the face.
        DoSpawnParticle(map, ParticleType.bulletHole, pos + nor / 32, nor, light);
    }

    /// <param name="pos">A point just above the block that was stepped on.</param>
    public void SpawnFootStepParticle(Map? map, Vector3 pos, byte id, int data)
    {
        if (!CheckSpawnParticle(pos))
            return;
        var motion = new Vector3(0, GameRandom.Shared.Between(0.06f, 0.1f), 0);
        SpawnDust(map, pos, motion, BlocksManager.GetBlock(id, data), (int)BoxSide.Top, VELightMap.GetEnvironmentColor(pos));
    }

    public void SpawnBloodParticle(Map? map, Vector3 pos, Vector3 nor)
    {
        if (!CheckSpawnParticle(pos))
            return;
        var light = VELightMap.GetEnvironmentColorNoAdjust(pos);
        for (var i = 0; i < 12; i++)
            DoSpawnParticle(map, ParticleType.blood, pos, nor * GameRandom.Shared.Between(1, 1.6f), light);
    }

    public void SpawnSnowballCrackParticle(Map? map, Vector3 pos, Vector3 nor, int snowball_id)
    {
        if (!CheckSpawnParticle(pos))
            return;
        var light = VELightMap.GetEnvironmentColorNoAdjust(pos + nor * 0.5f);
        // The shader doubles a particle's colour, so half of the tint is drawn as the tint itself.
        var half = new Color(0.5f, 0.5f, 0.5f);
        Color? tint = snowball_id switch
        {
            WeaponId.BlueSnowball => half * VEColors.lightBlue,
            WeaponId.RedSnowball => half * VEColors.lightRed,
            WeaponId.Snowball => Color.White,
            _ => null,
        };
        for (var i = 0; i < 16; i++)
        {
            var crumb = SpawnDust(map, pos, nor * GameRandom.Shared.Between(0.06f, 0.1f), BlocksManager.GetBlock(BlockId.SnowBlock, 0), 0, light);
            if (tint is { } color)
                crumb?.SetParticleColor(color);
        }
    }

    /// <summary>
    /// The first match wins, X before Y before Z: (0.7, 0.7, 0) gives Right, and a zero vector
    /// gives Back.
    /// </summary>
    private static int FaceOf(Vector3 normal) => (int)(normal switch
    {
        { X: > 0 } => BoxSide.Right,
        { X: < 0 } => BoxSide.Left,
        { Y: > 0 } => BoxSide.Top,
        { Y: < 0 } => BoxSide.Bottom,
        { Z: > 0 } => BoxSide.Front,
        _ => BoxSide.Back,
    });

    private ParticleItem? SpawnDust(Map? map, Vector3 pos, Vector3 motion, Block? block, int faceIndex, float light) =>
        DoSpawnBlockParticle(map, ParticleType.blockDust, pos, motion, block, faceIndex, light);

    private ParticleItem? DoSpawnBlockParticle(
        Map? map, ParticleType type, Vector3 pos, Vector3 motion, Block? block, int faceIndex, float light)
    {
        // The block is tested first, so that a null one takes no particle from the pool.
        if (block == null || DoSpawnParticle(map, type, pos, motion, light) is not { } item)
            return null;
        var faces = block.faces.Length > 0 ? block.faces : BlocksManager.GetBlock(BlockId.Planks, JunglePlanks)!.faces;
        // The modulo lets a block with fewer faces than sides reuse them: with a single face, any
        // side gives index 0.
        var face = faces[faceIndex == AnyFace ? GameRandom.Shared.Next(faces.Length) : faceIndex % faces.Length];
        item.SetBlockFaceUvRect(face.uvRect);
        // This must follow DoSpawnParticle, which sets the common material. The new one needs a
        // batch of its own, because a batch draws only particles with its material.
        item.Material = face.material switch
        {
            BlockMaterial.Additional_Standard => _additionBlocksParticlesMaterials[0],
            BlockMaterial.Additional_Standard_1 or BlockMaterial.Additional_Standard_1_Alpha =>
                _additionBlocksParticlesMaterials[1],
            _ => _blockParticlesMaterial,
        };
        return item;
    }
}
