namespace Quorvanel;

/// <summary>The angles from which the local player sees the world.</summary>
public enum AngleOfView
{
    FirstPerson = 0,
    FromBack = 1,
    FromFront = 2,
}
