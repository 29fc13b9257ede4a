namespace Quorvanel;

/// <summary>A cape that a player built of small cubes.</summary>
public abstract class ItemCraftedCape : VEItemPersistent
{
    /// <summary>Whether it keeps still while its wearer walks.</summary>
    public abstract bool IsCapeStatic();
}
