namespace Quorvanel;

/// <summary>Sits on the node of a first-person gun that is raised to the eye, and says how.</summary>
public sealed class AimScript : Component
{
    /// <summary>How fast the sway follows while the player aims.</summary>
    public float aimSpeed = 6.5f;

    /// <summary>How fast the node goes from one of its two places to the other.</summary>
    public float moveSpeed = 15;

    /// <summary>Where the node is at the hip, and at the eye.</summary>
    public Vector3 defaultPosition, zoomPosition;

    /// <summary>How fast the view zooms.</summary>
    public float fovSpeed = 15;

    /// <summary>The field of view while the player aims, and that of the hand's camera while not aiming, in degrees.</summary>
    public float zoomFov = 30, defaultFov = 60;

    /// <summary>Plays as the player begins to aim.</summary>
    public AudioSource? aimSound;
}
