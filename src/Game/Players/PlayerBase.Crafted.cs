namespace Quorvanel;

/// <content>
/// The crafted things that an appearance names. Their numbers and names mean something only among those of one player.
/// </content>
public abstract partial class PlayerBase
{
    /// <summary>One of the game's, or one that he has built.</summary>
    public virtual ItemArmor? FindHelmet(int id) => ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, id);

    public virtual ItemCraftedCape? FindCraftedCape(string name) => ItemCraftedCapesManager.GetCapeCraftedByName(name);

    public virtual ItemDeformation? FindCustomBody(string? id) => ItemDeformationsManager.GetDeformation(id);
}
