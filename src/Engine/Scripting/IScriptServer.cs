namespace Quorvanel.Engine;

/// <summary>A server that is started for a script with several players.</summary>
public interface IScriptServer
{
    /// <summary>Starts the server if it is not running, and returns its address, which never changes.</summary>
    /// <exception cref="IOException">The server did not start.</exception>
    string Start();

    /// <summary>Kills the server's process, as a crash would.</summary>
    void Kill();
}
