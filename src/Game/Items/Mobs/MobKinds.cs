/*
 * Builds the table of creature kinds that ItemMobsManager stores as its catalogue and searches by
 * model class or by name. Each row of Create goes through Kind, which pairs a model class with a
 * shape and turns the price, the flags and the optional saddle into the properties of a new
 * ItemMob. No models are made here; a kind fills its own pool later, when Get or Prepare is called
 * on it. Both searches take the first match, so a second row with the same class or shape name
 * would never be found by them.
 */
namespace Quorvanel;

/// <summary>All kinds of creatures, in the order in which they are listed.</summary>
internal static class MobKinds
{
    /// <summary>
    /// The values are separate bits, so one row can combine them: Award | Body | Pet is 4 + 1 + 2 =
    /// 7, and Kind tests each bit on its own. Riding has no flag, because it follows from the
    /// presence of a saddle. The horse therefore has no flags and is still ridable.
    /// </summary>
    [Flags]
    private enum Use { None = 0, Body = 1, Pet = 2, Award = 4 }

    /// <summary>
    /// Every call returns new kinds with empty pools, so models that belong to the kinds of an
    /// earlier call are not reused. The row for MobPlayer has to stay, because InitItemMobsManager
    /// looks it up with First, which throws if nothing matches, and then prepares its models.
    /// </summary>
    public static ItemMob[] Create() =>
    [
        Kind<MobPlayer>(PlayerShapes.Wide, 0),
        Kind<MobCape>(PlayerShapes.Cape, 0),
        Kind<MobBanner>(PlayerShapes.Banner, 0),
        Kind<MobVillager>(HumanoidShapes.Villager, 0, Use.Body),
        Kind<MobHorse>(AnimalShapes.Horse, 0, saddle: new(0, 1.167f, -0.155f)),
        Kind<MobTree>(FestiveShapes.Tree, 400, Use.Award | Use.Body),
        Kind<MobSantaMan>(HumanoidShapes.SantaMan, 400, Use.Award | Use.Body),
        Kind<MobSanta>(FestiveShapes.Santa, 400, Use.Award | Use.Body),
        Kind<MobElf>(HumanoidShapes.Elf, 400, Use.Award | Use.Body),
        Kind<MobSpider>(AnimalShapes.Spider, 380, Use.Body | Use.Pet, saddle: new(0, 0.69f, -0.24f)),
        Kind<MobGhast>(DrifterShapes.Ghast, 200, Use.Body | Use.Pet),
        Kind<MobIronGolem>(HumanoidShapes.IronGolem, 290, Use.Body | Use.Pet),
        Kind<MobTurtle>(AnimalShapes.Turtle, 180, Use.Body | Use.Pet),
        Kind<MobCow>(AnimalShapes.Cow, 200, Use.Body | Use.Pet, saddle: new(0, 1.16f, -0.025f)),
        Kind<MobOstriche>(BirdShapes.Ostriche, 400, Use.Body | Use.Pet),
        Kind<MobPig>(AnimalShapes.Pig, 200, Use.Body | Use.Pet, saddle: new(0, 0.74f, -0.042f)),
        Kind<MobSquid>(DrifterShapes.Squid, 240, Use.Body | Use.Pet),
        Kind<MobWither>(DrifterShapes.Wither, 320, Use.Body | Use.Pet),
        Kind<MobWolf>(AnimalShapes.Wolf, 350, Use.Body, saddle: new(0.067f, 0.89f, -0.146f), ridingScale: 1.3f),
        Kind<MobPeacock>(BirdShapes.Peacock, 400, Use.Body),
        Kind<MobOcelot>(AnimalShapes.Ocelot, 400, Use.Body | Use.Pet),
        Kind<MobZombie>(HumanoidShapes.Zombie, 400, Use.Body),
        Kind<MobZombieVillager>(HumanoidShapes.ZombieVillager, 350, Use.Body),
        Kind<MobSkeleton>(HumanoidShapes.Skeleton, 350, Use.Body),
        Kind<MobKomodo>(ReptileShapes.Komodo, 400, Use.Body),
        Kind<MobHookHorror>(BirdShapes.HookHorror, 420, Use.Body),
        Kind<MobBat>(DrifterShapes.Bat, 400, Use.Body | Use.Pet),
        Kind<MobSilverfish>(DrifterShapes.Silverfish, 400, Use.Body),
        Kind<MobChicken>(BirdShapes.Chicken, 400, Use.Body | Use.Pet),
        Kind<MobHedgehog>(AnimalShapes.Hedgehog, 400, Use.Body | Use.Pet),
        Kind<MobEnderman>(HumanoidShapes.Enderman, 400, Use.Body),
        Kind<MobReindeer>(FestiveShapes.Reindeer, 400, Use.Award | Use.Body | Use.Pet, saddle: new(0.06f, 1.01f, -0.17f)),
        Kind<MobBaryonyx>(ReptileShapes.Baryonyx, 360, Use.Body | Use.Pet, saddle: new(0, 1.2f, -0.39f)),
        Kind<MobCitipati>(ReptileShapes.Citipati, 360, Use.Body | Use.Pet),
        Kind<MobMassospondylus>(ReptileShapes.Massospondylus, 360, Use.Body | Use.Pet),
        Kind<MobHusky>(DogShapes.Husky, 0, Use.Pet),
        Kind<MobGermanShepherd>(DogShapes.GermanShepherd, 0, Use.Pet),
        Kind<MobChihuahua>(DogShapes.Chihuahua, 0, Use.Pet),
        Kind<MobBeagle>(DogShapes.Beagle, 180, Use.Pet),
        Kind<MobBMDog>(DogShapes.BMDog, 200, Use.Pet),
        Kind<MobBloodhound>(DogShapes.Bloodhound, 180, Use.Pet),
        Kind<MobBoxer>(DogShapes.Boxer, 180, Use.Pet),
        Kind<MobPoodle>(DogShapes.Poodle, 280, Use.Pet),
        Kind<MobBullTerrier>(DogShapes.BullTerrier, 180, Use.Pet),
        Kind<MobCorgi>(DogShapes.Corgi, 190, Use.Pet),
        Kind<MobDachshund>(DogShapes.Dachshund, 180, Use.Pet),
        Kind<MobDalmatian>(DogShapes.Dalmatian, 180, Use.Pet),
        Kind<MobDoberman>(DogShapes.Doberman, 180, Use.Pet),
        Kind<MobMastiff>(DogShapes.Mastiff, 220, Use.Pet),
        Kind<MobFrenchBull>(DogShapes.FrenchBull, 180, Use.Pet),
        Kind<MobGreatDane>(DogShapes.GreatDane, 180, Use.Pet),
        Kind<MobJRT>(DogShapes.JRT, 180, Use.Pet),
        Kind<MobLabrador>(DogShapes.Labrador, 210, Use.Pet),
        Kind<MobPembrokeCorgi>(DogShapes.PembrokeCorgi, 180, Use.Pet),
        Kind<MobPug>(DogShapes.Pug, 180, Use.Pet),
        Kind<MobSchnauzer>(DogShapes.Schnauzer, 180, Use.Pet),
        Kind<MobStBernard>(DogShapes.StBernard, 240, Use.Pet),
        Kind<MobWeimaraner>(DogShapes.Weimaraner, 180, Use.Pet),
    ];

    /// <param name="saddle">The position of a rider's hips, for creatures that can be ridden.</param>
    private static ItemMob Kind<T>(CreatureShape shape, int price, Use use = Use.None, Vector3? saddle = null,
        float ridingScale = 0)
        where T : MobBase, new() =>
        new ItemMob<T>(shape)
        {
            // A missing saddle makes the kind not ridable and leaves the position at zero. The
            // riding scale applies to all three axes: 1.3 for the wolf becomes (1.3, 1.3, 1.3),
            // while the default 0 gives the zero vector that stands for the usual scale. The pet
            // tab depends on the class of the shape, not on the flags.
            price = price,
            isAwarded = use.HasFlag(Use.Award),
            isPlayerable = use.HasFlag(Use.Body),
            isPetable = use.HasFlag(Use.Pet),
            petCategory = shape is DogBreed ? PetCategory.Dog : PetCategory.Others,
            isRidable = saddle != null,
            asRidingSaddlePos = saddle ?? Vector3.Zero,
            asRidingScale = new Vector3(ridingScale),
        };
}
