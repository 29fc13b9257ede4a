/*
 * Describes a prize as a kind, an amount and, for items, the item itself, and credits it to the
 * player's data. Grant adds the amount for the simple kinds and leaves the rest to GrantItem,
 * which chooses the purchase by the item's runtime type.
 */
namespace Quorvanel;

public enum PrizeKind { Item, Coins, BlankPaintings, Fireworks }

/// <summary>The prize in a cell of the wheel.</summary>
/// <param name="Item">The item that is won; null if the prize is something else.</param>
public sealed record Prize(PrizeKind Kind, int Amount, VEItem? Item = null)
{
    public static Prize Of(VEItem item, int amount = 1) => new(PrizeKind.Item, amount, item);

    /// <summary>Gives the prize to the player. The caller saves.</summary>
    public void Grant()
    {
        switch (Kind)
        {
            case PrizeKind.Coins:
                VEPlayerData.Earn(Amount);
                break;
            case PrizeKind.BlankPaintings:
                VEPlayerData.Paintings += Amount;
                break;
            case PrizeKind.Fireworks:
                VEPlayerData.Items.AddFireworks(Amount);
                break;
            // A new kind without a case of its own would land here and, having no item, throw.
            default:
                GrantItem();
                break;
        }
    }

    /// <summary>
    /// Amount counts only for blocks, such as 15 of one block. Other items take one call without
    /// it, even a weapon package whose amount is its package size.
    /// </summary>
    private void GrantItem()
    {
        switch (Item)
        {
            case ItemMob mob:
                VEPlayerData.PurchaseMob(mob.mobName);
                break;
            case ItemWeapon weapon:
                weapon.Purchase();
                break;
            case ItemCart cart:
                VEPlayerData.Items.PurchaseCart(cart.id);
                break;
            case ItemBlock block:
                VEPlayerData.Items.ChangeBlocksCount(block.id, block.subId, Amount);
                break;
            case ItemGun gun:
                VEPlayerData.Items.PurchaseGun(gun.id);
                break;
            case ItemPetAnimator pet:
                VEPlayerData.Items.PurchasePet(pet.name);
                break;
            case ItemHuman human:
                VEPlayerData.Items.PurchaseHuman(human.name);
                break;
            case ItemArmor armor:
                armor.Purchase();
                break;
            // Also reached when Item is null. An item type newly added to the draw needs a case
            // above.
            default:
                throw new InvalidOperationException($"{Item} can't be won.");
        }
    }
}
