namespace Quorvanel;

/// <summary>The two teams of the games that have a red and a blue one.</summary>
public enum TeamId
{
    Invalid = 0,
    Red = 1,
    Blue = 2,
}
