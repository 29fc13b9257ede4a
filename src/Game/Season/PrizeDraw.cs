namespace Quorvanel;

/// <summary>Chooses the prizes of the wheel at random. Items that the player owns already are left out.</summary>
public static class PrizeDraw
{
    private static readonly (ItemGunCategory Category, float Weight)[] _guns =
    [
        (ItemGunCategory.Pistol, 1), (ItemGunCategory.Rifle, 0.6f), (ItemGunCategory.Heavy, 0.1f), (ItemGunCategory.Others, 1.6f),
    ];

    /// <summary>
    /// A function for each kind of prize, all equally likely. It returns null if nothing of its kind is left, and coins are won.
    /// </summary>
    public static IReadOnlyList<Func<Prize?>> Generators { get; } =
    [
        PickCoins,
        () => new Prize(PrizeKind.BlankPaintings, Between(5, 9)),
        () => new Prize(PrizeKind.Fireworks, Between(5, 9)),
        () => One(ItemMobsManager.Metas.Where(mob => !mob.isPetable && !mob.IsAvailable)),
        PickFlatWeapon,
        () => One(ItemWeaponsManager.Weapons3D.Where(weapon => !weapon.IsAvailable)),
        () => One(ItemCartsManager.Carts.Where(cart => !cart.IsAvailable).Take(1)),
        () => Prize.Of(ItemBlocksManager.BlocksAppearance.GetRandomItem(), Between(10, 19)),
        () => One(ItemGunsManager.Guns[_guns.GetRandomItem(gun => gun.Weight).Category].Where(gun => !gun.IsAvailable)),
        PickCoins,
        () => One(ItemPetAnimatorsManager.GetItemPets().Where(pet => !pet.IsAvailable)),
        () => One(ItemHumansManager.GetItemHumans().Where(human => !human.IsAvailable)),
        () => One(ItemMobsManager.Metas.Where(mob => mob.isPetable && !mob.IsAvailable)),
        () => One(ItemDefaultArmorsManager.Pieces.Where(piece => !piece.IsAvailable)),
    ];

    public static Prize GetRandomPrize() => Generators.GetRandomItem()() ?? PickCoins();

    private static Prize PickCoins() => new(PrizeKind.Coins, Between(20, 99));

    /// <summary>Returns a random flat weapon. Weapons that are sold in packages can be won again and again.</summary>
    private static Prize? PickFlatWeapon()
    {
        var weapons = ItemWeaponsManager.Weapons2D
            .Where(weapon => !weapon.isHidden && weapon.id != WeaponId.Bow && (weapon.IsPackage || !weapon.IsAvailable)).ToList();
        return weapons.Count == 0 ? null : weapons.GetRandomItem() is var weapon && weapon.IsPackage
            ? Prize.Of(weapon, weapon.packageSize)
            : Prize.Of(weapon);
    }

    private static Prize? One(IEnumerable<VEItem> candidates) =>
        candidates.ToList() is { Count: > 0 } items ? Prize.Of(items.GetRandomItem()) : null;

    private static int Between(int min, int max) => GameRandom.Shared.Next(min, max + 1);
}
