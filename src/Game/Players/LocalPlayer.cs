namespace Quorvanel;

/// <summary>The player at this machine, as the world sees him.</summary>
public abstract class LocalPlayer : PlayerBase
{
    /// <summary>Whether he may build and break.</summary>
    public abstract bool canCraft { get; }

    /// <summary>Whether his body reaches into a cell.</summary>
    public abstract bool IsIntersectedWithBlockPos(Vector3i pos);

    /// <summary>Lets the others in the room see what he did. Outside a room nothing is sent.</summary>
    public abstract void AddNetworkMsgAction(NetworkMsgPlayerAction action);

    /// <summary>A picture of what he sees; null when there is none to take.</summary>
    public abstract Texture? CaptureViewportToTexture(int width, int height);
}
