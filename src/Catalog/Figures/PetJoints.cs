namespace Quorvanel.Catalog;

/// <summary>The names of the joints of animated pets. Birds have wings and no front legs.</summary>
public static class PetJoints
{
    public const string Body = "Body", Head = "Head", Tail = "Tail";
    public const string RightFrontLeg = "RightFrontLeg", LeftFrontLeg = "LeftFrontLeg";
    public const string RightHindLeg = "RightHindLeg", LeftHindLeg = "LeftHindLeg";
    public const string RightWing = "RightWing", LeftWing = "LeftWing";

    /// <summary>The length of a pixel of a pet: a sixteenth of a block.</summary>
    public const float Unit = 1f / 16;
}
