namespace Quorvanel;

/// <summary>A cart in the scene: below a rider, on a turntable, or waiting for either.</summary>
public sealed class CartController : VEComponent
{
    /// <summary>In blocks a second: on level rails, uphill and downhill.</summary>
    public float speed, speed_min, speed_max;

    /// <summary>Who rides in it, if anybody.</summary>
    public PlayerBase? Player { get; set; }

    /// <summary>Where the rider is, from the cart.</summary>
    public Vector3 PlayerPosition { get; set; }
}
