namespace Quorvanel;

/// <summary>What a player can be, as it is numbered in his record.</summary>
public static class ModelType
{
    /// <summary>One of the animated humans.</summary>
    public const int Modern = 0;

    /// <summary>The figure of boxes, which wears a skin.</summary>
    public const int Classic = 1;

    public const int Creature = 2;

    /// <summary>A body that he built.</summary>
    public const int CustomBody = 3;
}
