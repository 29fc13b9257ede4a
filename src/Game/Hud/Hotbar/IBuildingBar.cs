namespace Quorvanel;

/// <summary>
/// A part of the HUD with building materials: that of a map's author, or that of a game in which blocks are used up.
/// </summary>
public interface IBuildingBar
{
    /// <summary>The chosen block, artifact, painting or banner, or null if nothing is chosen.</summary>
    VEItem? MaterialSelected { get; }

    /// <summary>
    /// Whether the player is a map's author, who can build by tapping, and uses doors and switches with the build button.
    /// </summary>
    bool IsForAuthor => true;

    /// <summary>Called when the player tries to build although nothing is chosen.</summary>
    void AskForMaterial() { }

    /// <summary>Called when the chosen material can't be placed where the player wants it, like a sign without a wall.</summary>
    void RefuseMaterial() { }

    /// <summary>Called when the player tries to break a block for which the held item is no tool.</summary>
    void AskForTool() { }

    /// <summary>Called after blocks of a material were placed.</summary>
    void ConsumeBlock(ItemBlock material, int count) { }

    /// <summary>Called after the chosen banner was placed.</summary>
    void ConsumeBanner() { }
}
