namespace Quorvanel;

/// <summary>The pet of another player. It moves to the position that was last received from its owner's game.</summary>
public sealed class PetRemote : PetBase
{
    /// <summary>Whether the pet is hidden, as it is while its owner is out of sight.</summary>
    public bool isHidden;

    /// <summary>The position received from the owner's game. Invalid ones are ignored.</summary>
    public Vector3 remotePosition
    {
        get;
        set => field = float.IsFinite(value.LengthSquared()) ? value : field;
    }

    public override void UpdatePetPerFrame(PlayerBase owner)
    {
        if (!isHidden)
        {
            base.UpdatePetPerFrame(owner);
            return;
        }
        position = RemotePlayer.OutOfSight;
        RemoveShadow();
    }

    protected override void Follow(PlayerBase owner)
    {
        if (!HasModel)
            return;
        if (VEMath.IsTheSameValue(position, remotePosition))
        {
            Rest();
            Pose(owner, 0, Vector3.Zero);
            return;
        }
        Move(owner);
        var way = remotePosition - position;
        var jumps = way.Length() >= CatchUpDistance;
        position = jumps ? remotePosition : VEMath.MoveTowards(position, remotePosition, PaceOf(owner) * Time.Delta);
        Pose(owner, PaceOf(owner), jumps ? Vector3.Zero : Vector3.Normalize(way));
    }
}
