namespace Quorvanel.Catalog;

/// <summary>What the joints of the animated pets are called. Birds have wings and no front legs.</summary>
public static class PetJoints
{
    public const string Body = "Body", Head = "Head", Tail = "Tail";
    public const string RightFrontLeg = "RightFrontLeg", LeftFrontLeg = "LeftFrontLeg";
    public const string RightHindLeg = "RightHindLeg", LeftHindLeg = "LeftHindLeg";
    public const string RightWing = "RightWing", LeftWing = "LeftWing";

    /// <summary>Pets are drawn in sixteenths of a block.</summary>
    public const float Unit = 1f / 16;
}
