namespace Quorvanel;

/// <summary>Somebody who plays, at this machine or at another one.</summary>
public abstract class PlayerBase
{
    /// <summary>Where his feet are.</summary>
    public abstract Vector3 position { get; set; }

    /// <summary>Where he looks: up or down, and around, in degrees.</summary>
    public abstract Vector2 headDirection { get; set; }

    public StandOnMapCategory standOnMap { get; set; }

    public abstract bool IsAlive { get; }

    public abstract bool IsSitDown { get; set; }

    /// <summary>Whether he rides in a cart, which then moves him.</summary>
    public bool isOnRail { get; private set; }

    /// <summary>Whether he has the legs to sit on a chair. Those who look like a block or a machine have none.</summary>
    public abstract bool CanSitDown { get; }

    /// <summary>Makes the model for what the player does now.</summary>
    public abstract void RefreshPlayerModel();

    /// <summary>Takes him from where he stands or sits into a cart on a rail.</summary>
    public virtual void PutOnRailCart(string cart, Vector3i block_pos, BlockDirection direction)
    {
        isOnRail = true;
        IsSitDown = false;
        position = block_pos + new Vector3(0.5f, 0, 0.5f);
        RefreshPlayerModel();
    }
}
