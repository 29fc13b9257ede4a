namespace Quorvanel;

/// <summary>The types of a player's figure, as numbered in the player's record.</summary>
public static class ModelType
{
    /// <summary>An animated human.</summary>
    public const int Modern = 0;

    /// <summary>The figure made of boxes, which wears a skin.</summary>
    public const int Classic = 1;

    public const int Creature = 2;

    /// <summary>A body that the player has built.</summary>
    public const int CustomBody = 3;
}
