namespace Quorvanel;

/// <summary>What the players need of the screen that lies over the world.</summary>
public interface IPlayerOverlay
{
    /// <summary>Whether it is shown.</summary>
    bool active { get; set; }

    /// <summary>The bar from which the player builds; null while none is shown.</summary>
    IBuildingBar? BuildingBar { get; }

    /// <summary>Whether a finger or the free pointer rests on the world.</summary>
    bool IsLookPadPressed { get; }

    void ShowCrosshair(bool isShown);

    void AddSystemMessage(string text);

    void AddChatMessage(string nickName, string text);

    /// <param name="attacker">Where the damage came from; null when nobody dealt it.</param>
    void ShowDamage(Vector3? attacker);

    /// <summary>Something was used up that a shortcut counts.</summary>
    void DoWhenShortcutUpdated();
}

/// <summary>A bar of things to build with: that of a map's author, or that of a game in which blocks are used up.</summary>
public interface IBuildingBar
{
    /// <summary>A block, an artifact, a painting or a banner; null when nothing is chosen.</summary>
    VEItem? MaterialSelected { get; }

    /// <summary>An author uses doors and switches with the build button, and may build wherever he taps.</summary>
    bool IsForAuthor => true;

    /// <summary>Whether the map has the banners of two teams, and in which cells.</summary>
    bool ParseBannerPositions(out Vector3i posRed, out Vector3i posBlue)
    {
        posRed = posBlue = Vector3i.zero;
        return false;
    }

    void PlaceBanner(string banner_name, Vector3i pos, bool reset) { }

    /// <summary>Blocks of a material were placed.</summary>
    void ConsumeBlock(ItemBlock material, int count) { }
}
