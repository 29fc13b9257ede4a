namespace Quorvanel;

/// <summary>From where the local player sees the world.</summary>
public enum AngleOfView
{
    FirstPerson = 0,
    FromBack = 1,
    FromFront = 2,
}
