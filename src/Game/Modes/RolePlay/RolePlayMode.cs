namespace Quorvanel;

/// <summary>Tells the rest of the program about the role play.</summary>
public static class RolePlayMode
{
    public static readonly GameMode Mode = new(GameIds.RolePlay, () => new RolePlayLogic());
}

/// <summary>The members meet in the creator's home, and make up their own story.</summary>
public sealed class RolePlayLogic : RoundlessLogic;
