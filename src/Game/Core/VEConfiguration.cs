namespace VoxelEngine;

/// <summary>
/// Constants that the whole game shares: the virtual screen, the render layers, and a player's size and speed.
/// </summary>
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

    /// <summary>A layer that no camera draws.</summary>
    public const int LayerUnseen = 28;

    public const int LayerUIParticles = 30;

    /// <summary>The mask of the world's layers. The layers above them belong to previews and the interface.</summary>
    public const uint WorldLayers = (1u << LayerPreview) - 1;

    // Heights and distances in blocks, speeds in blocks a second.
    public const float humanPlayerHeight = 1.7f;
    public const float humanPlayerEyeHeight = 1.54f;
    public const float humanPlayerSneakEyeHeight = 1.4f;
    public const float sneakSpeed = 1.3f;
    public const float moveSpeed = 3.4f;
    public const float runSpeed = 5;
    public const float meleeDistance = 3.5f;

    /// <summary>The width of the virtual screen, which follows from the window's aspect ratio at the start.</summary>
    public static int ScreenWidth => (int)Screen.VirtualWidth;
    public static float ScreenWidthF => ScreenWidth;

    /// <summary>Whether the screen is wider than 14 to 9.</summary>
    public static bool isWidthScreen => ScreenWidthF / ScreenHeightF > 14f / 9f;

    /// <summary>The rectangle of the virtual screen, whose centre is the point (0, 0).</summary>
    public static Rect ScreenRect => new(-ScreenWidthF / 2, -ScreenHeightF / 2, ScreenWidthF, ScreenHeightF);

    /// <summary>The rectangle of the virtual screen, enlarged by two units on each side.</summary>
    public static Rect ScreenRectWithBorder =>
        new(-ScreenWidthF / 2 - 2, -ScreenHeightF / 2 - 2, ScreenWidthF + 4, ScreenHeightF + 4);
}
