namespace VoxelEngine;

/// <summary>The ids of the blocks that the game's rules refer to.</summary>
public static class BlockId
{
    public const byte Air = 0;
    public const byte Stone = 1;
    public const byte Grass = 2;
    public const byte Dirt = 3;
    public const byte CobbleStone = 4;
    public const byte Planks = 5;
    public const byte Bedrock = 7;
    public const byte Gravel = 13;
    public const byte Wood = 17;
    public const byte Glass = 20;
    public const byte Wool = 35;
    public const byte MossStone = 48;
    public const byte OakDoor = 64;
    public const byte Ladder = 65;
    public const byte SnowBlock = 80;
    public const byte SoulSand = 88;
    public const byte StainedGlass = 95;
    public const byte EndStone = 121;
    public const byte QuartzOre = 153;
    public const byte StainedClay = 159;
    public const byte Barrier = 166;

    /// <summary>A ladder with three-dimensional rungs.</summary>
    public const byte Ladder3D = 199;

    public const byte Spring = 236;
    public const byte RegionVisible = 238;
    public const byte Laser = 239;
    public const byte Button = 240;
    public const byte ElectricStation = 241;
    public const byte Wire = 242;
    public const byte Pressure = 243;

    /// <summary>An invisible block in the cells of a placed artifact. Each cell stores the artifact's light.</summary>
    public const byte Artifact = 244;

    /// <summary>A block that reserves the cells of a visitor's painting.</summary>
    public const byte Placehold = 254;

    /// <summary>An invisible block in the free cells of a decoration. Each cell counts the decorations that cover it.</summary>
    public const byte Decoration = 255;
}
