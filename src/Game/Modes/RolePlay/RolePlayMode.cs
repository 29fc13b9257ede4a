namespace Quorvanel;

/// <summary>Describes the role play to the rest of the program.</summary>
public static class RolePlayMode
{
    public static readonly GameMode Mode = new(GameIds.RolePlay, () => new RolePlayLogic());
}

/// <summary>The role play: players meet in the creator's home, and make up their own story.</summary>
public sealed class RolePlayLogic : RoundlessLogic;
