namespace Quorvanel;

/// <summary>What is played in a room.</summary>
public sealed class NetworkRoomData
{
    /// <summary>One of <see cref="GameIds"/>.</summary>
    public string game = "";

    /// <summary>Which of the game's variants.</summary>
    public int mode;
}
