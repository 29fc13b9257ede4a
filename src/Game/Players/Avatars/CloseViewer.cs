namespace Quorvanel;

/// <summary>
/// Hides figures while the camera is inside them. This happens at the start of every room and round, when all players stand on
/// one spot.
/// </summary>
public static class CloseViewer
{
    /// <summary>The radius of a figure in blocks.</summary>
    private const float Radius = 0.6f;

    /// <summary>Returns whether the camera is inside a figure of the given height.</summary>
    public static bool IsInside(Vector3 feet, float height) =>
        VECamera.cameraTransform?.Position - feet is { Y: > 0 } viewer && viewer.Y < height
        && (viewer with { Y = 0 }).Length() < Radius;

    /// <summary>Hides or shows models by their layer, because deactivating them would stop their animations.</summary>
    public static void Hide(Transform models, bool isHidden)
    {
        var layer = isHidden ? VEConfiguration.LayerUnseen : models.Parent!.GameObject.Layer;
        if (models.GameObject.Layer != layer)
            models.SetLayerForAllChildren(layer);
    }
}
