namespace Quorvanel;

/// <summary>A part of the HUD to build from: that of a map's author, or that of a game in which blocks are used up.</summary>
public interface IBuildingBar
{
    /// <summary>A block, an artifact, a painting or a banner; null when nothing is chosen.</summary>
    VEItem? MaterialSelected { get; }

    /// <summary>An author uses doors and switches with the build button, and may build wherever he taps.</summary>
    bool IsForAuthor => true;

    /// <summary>Blocks of a material were placed.</summary>
    void ConsumeBlock(ItemBlock material, int count) { }

    /// <summary>The chosen banner was placed.</summary>
    void ConsumeBanner() { }
}
