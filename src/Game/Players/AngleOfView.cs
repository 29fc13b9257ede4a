namespace Quorvanel;

/// <summary>From where the local player looks.</summary>
public enum AngleOfView
{
    FirstPerson = 0,
    FromBack = 1,
    FromFront = 2,
}
