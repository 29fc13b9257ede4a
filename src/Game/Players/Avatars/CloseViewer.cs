namespace Quorvanel;

/// <summary>
/// Keeps figures from being seen from inside. That would happen at the start of every room and round, where all stand on
/// one spot.
/// </summary>
public static class CloseViewer
{
    /// <summary>In blocks from the upright axis of a figure.</summary>
    private const float Radius = 0.6f;

    /// <summary>Whether the camera is within a figure of that height.</summary>
    public static bool IsInside(Vector3 feet, float height) =>
        VECamera.cameraTransform?.Position - feet is { Y: > 0 } viewer && viewer.Y < height
        && (viewer with { Y = 0 }).Length() < Radius;

    /// <summary>Hides or shows models by their layer: switching them off would end their animations.</summary>
    public static void Hide(Transform models, bool isHidden)
    {
        var layer = isHidden ? VEConfiguration.LayerUnseen : models.Parent!.GameObject.Layer;
        if (models.GameObject.Layer != layer)
            models.SetLayerForAllChildren(layer);
    }
}
