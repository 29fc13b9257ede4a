namespace Quorvanel;

/// <summary>The settings for raising a first-person gun to the eye. The component belongs to the node that moves.</summary>
public sealed class AimScript : Component
{
    /// <summary>The speed at which the gun follows the player's view while aiming.</summary>
    public float aimSpeed = 6.5f;

    /// <summary>The speed at which the gun moves between hip and eye.</summary>
    public float moveSpeed = 15;

    /// <summary>The positions of the gun at the hip and at the eye.</summary>
    public Vector3 defaultPosition, zoomPosition;

    /// <summary>The speed of the zoom.</summary>
    public float fovSpeed = 15;

    /// <summary>The field of view while aiming, and the one of the hand's camera while not aiming, in degrees.</summary>
    public float zoomFov = 30, defaultFov = 60;

    /// <summary>The sound at the start of aiming.</summary>
    public AudioSource? aimSound;
}
