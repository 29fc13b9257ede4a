namespace VoxelEngine;

/// <summary>Numbers that the whole game shares: its virtual screen, its render layers, a player's body and pace.</summary>
public static class VEConfiguration
{
    public const int ScreenHeight = (int)Screen.VirtualHeight;
    public const float ScreenHeightF = ScreenHeight;

    public const int LayerArtifacts = 9;
    public const int LayerParticles = 10;
    public const int LayerSkyBox = 11;
    public const int LayerScreenCapture = 12;
    public const int LayerWeapons = 13;
    public const int LayerTpvModels = 14;
    public const int LayerDecorations = 15;
    public const int LayerPreview = 16;
    public const int LayerLobby = 17;
    public const int LayerCraftModel = 18;
    public const int LayerWorkshopPreview = 19;
    public const int LayerUIPanel0 = 20;
    public const int LayerUIPanel1 = 21;
    public const int LayerUIPanel2 = 22;
    public const int LayerUIPanel3 = 23;
    public const int LayerUIPanel4 = 24;
    public const int LayerUIPanel5 = 25;
    public const int LayerUIPanel6 = 26;
    public const int LayerUIPanel7 = 27;

    /// <summary>No camera draws it.</summary>
    public const int LayerUnseen = 28;

    public const int LayerUIParticles = 30;

    /// <summary>A bit for each layer of the world; those above belong to previews and to the screen.</summary>
    public const uint WorldLayers = (1u << LayerPreview) - 1;

    // Blocks, and blocks a second.
    public const float humanPlayerHeight = 1.7f;
    public const float humanPlayerEyeHeight = 1.54f;
    public const float humanPlayerSneakEyeHeight = 1.4f;
    public const float sneakSpeed = 1.3f;
    public const float moveSpeed = 3.4f;
    public const float runSpeed = 5;
    public const float meleeDistance = 3.5f;

    /// <summary>The virtual screen is as wide as the window's shape at the start makes it.</summary>
    public static int ScreenWidth => (int)Screen.VirtualWidth;
    public static float ScreenWidthF => ScreenWidth;

    /// <summary>Wider than 14 to 9.</summary>
    public static bool isWidthScreen => ScreenWidthF / ScreenHeightF > 14f / 9f;

    /// <summary>The virtual screen around the point (0, 0).</summary>
    public static Rect ScreenRect => new(-ScreenWidthF / 2, -ScreenHeightF / 2, ScreenWidthF, ScreenHeightF);

    /// <summary>Two units larger on each side.</summary>
    public static Rect ScreenRectWithBorder =>
        new(-ScreenWidthF / 2 - 2, -ScreenHeightF / 2 - 2, ScreenWidthF + 4, ScreenHeightF + 4);
}
