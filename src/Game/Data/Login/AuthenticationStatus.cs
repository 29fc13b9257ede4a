namespace Quorvanel;

/// <summary>How the player is logged in.</summary>
public enum AuthenticationStatus
{
    /// <summary>Not at all: the server can't be reached, or he has logged out.</summary>
    Offline,

    /// <summary>To an account without a name, by his own choice.</summary>
    Guest,

    /// <summary>To an account with a name.</summary>
    Authorized,
}
