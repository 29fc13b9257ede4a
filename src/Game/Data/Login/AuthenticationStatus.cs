namespace Quorvanel;

/// <summary>Tells whether and how the player is logged in.</summary>
public enum AuthenticationStatus
{
    /// <summary>The player is not logged in: the server can't be reached, or the player has logged out.</summary>
    Offline,

    /// <summary>The player is logged in to an account without a name, by choice.</summary>
    Guest,

    /// <summary>The player is logged in to an account with a name.</summary>
    Authorized,
}
