namespace Quorvanel.Engine;

/// <summary>The server that a script with several players gets for itself.</summary>
public interface IScriptServer
{
    /// <summary>Starts the server unless it runs, and returns its address, which stays the same.</summary>
    /// <exception cref="IOException">It did not start.</exception>
    string Start();

    /// <summary>Ends it without warning.</summary>
    void Kill();
}
