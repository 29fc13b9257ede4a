namespace Quorvanel;

/// <summary>The connection to the service of rooms.</summary>
public static class NetworkLobby
{
    public static bool IsConnected { get; set; }

    /// <summary>How long a message takes there and back, in milliseconds.</summary>
    public static int Ping { get; set; }
}
