/*
 * Builds the human figures as chains of calls on a FigureBuilder. Body starts a figure with its
 * name and first colours, and the later calls put garments, hair and carried things on it. The
 * calls and the fabrics come from Clothes and Fabric through the static usings, so the outfits
 * themselves are plain data. HumanGenerator and HumanMaker take the list from All and supply the
 * standing pose, so nothing here depends on how a figure is posed or drawn.
 */
using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>The humans, with their clothes and what they carry.</summary>
internal static class Outfits
{
    /// <summary>
    /// Pixel patterns for Print, written as text: a slash ends a row, and '#' and '.' tell the
    /// marked cells from the empty ones. The rows of one pattern must stay equally long to keep the
    /// picture aligned. Skull has 7 rows of 8 cells and goes on the Biker; Cross has 6 rows of 6
    /// and goes on the LifeSaver. The patterns written directly in the list below follow the same
    /// rule; the Footballer's 5 rows of 7 cells, for example, spell 87.
    /// </summary>
    private const string
        Skull = ".######./########/#..##..#/#..##..#/########/.######./.#.##.#.",
        Cross = "..##../..##../######/######/..##../..##..";

    /// <summary>
    /// Builds new figures at each call. Order within a chain matters where areas overlap, since
    /// later paint covers earlier: DiscoGuy gets a purple neckline of 9, then one of 4 in his Body
    /// colour, which leaves a purple border around bare skin. Number pairs are heights. On the
    /// mannequin in MotionSheets the hand ends at 14.5 and the leg at 12, so Sleeves(White, 0,
    /// 14.5) makes a glove, Sleeves(White, 14.5, 15.5) a wristband, and Socks(Black, 0, 12) colours
    /// the whole leg of the Guard, who has no Trousers call.
    /// </summary>
    public static FigureBuilder[] All() =>
    [
        Body("Santa", Fair, Blue).Suit(Red).Belly(Red).Front(White, 1, (11, 24)).Boots(Black).WideBelt().FurHems()
            .Sleeves(Green, 0, 14.5).FurCuffs().Fringe(White).Beard(White, 20).RosyCheeks().SantaHat().Sack(),

        Body("Elf", Pale, Green).Top(Green).Trousers(Stripes(1, White, Red)).Skirt(Green, 9.5).Belt(DarkBrown).Neckline(Red)
            .Buttons(Gold, 0.5).Shoes(Green).CurledShoeTips().Hair(Ginger).Grin().PointedEars().ElfHat(),

        Body("Biker", Fair).Top(Black, NoSleeves).Print(White, Skull).OpenVest().Buttons(Silver, (2.5, 3.5)).Trousers(Denim)
            .Belt(DarkBrown, Silver).Boots(DarkBrown).Sleeves(Black, 12.5, 15).Sleeves(Checks(0.5f, Teal, Fair), 20, 21.5)
            .Fringe(Brown).Beard(Brown).Shades(Charcoal).Bandana(),

        Body("Cheerleader", Golden, Blue).MakeUp().Top(Red, NoSleeves, 16)
            .Print(White, ".###./#...#/#...#/#..#./.##.#", 22.5f, 1).Skirt(Pleats(1, Red, White), 8.5).Socks(White, 0, 4)
            .Shoes(White, Red).Hair(Blond).Pigtails().PomPoms(),

        Body("Clown", White, Blue).Suit(Spots(Yellow, 3, 1, Red, Blue, Green)).Sleeves(Stripes(1, Blue, White), 14.5, 24)
            .Sleeves(White, 0, 14.5).Shoes(Red, White).ClownShoeTips().Ruff().BowTie(Purple, 2.5).ClownFace().ClownHair()
            .TinyHat(),

        Body("Emo", Pale, Grey).Top(Black).Print(Pink, ".##..##./###.####/####.###/.##.###./..##.#../...##...")
            .Sleeves(Stripes(1, Black, Purple), 13, 20).Trousers(Charcoal).Belt(Checks(0.5f, Silver, Black), Silver)
            .Shoes(Purple, White).DarkMakeUp().LongHair(Black, 25).HairOverOneEye().BlackHood(),

        Body("Footballer", Umber).Top(Blue, ShortSleeves).Trousers(White, 5).Seam(Blue, 5).Socks(Blue, 0, 5)
            .Shoes(Black, White).ChestPads().Print(White, "###.###/#.#...#/###..#./#.#..#./###..#.", 22.5f, 1)
            .ShoulderPads().Sleeves(White, 14.5, 15.5).Helmet(Centred(Yellow, Blue)).FaceGuard().Football(),

        Body("Grandma", Fair, Blue).MakeUp().Top(Lilac).Neckline(White).Buttons(White, 0.5).Socks(Cream, 0, 12)
            .Skirt(Spots(Purple, 2, 0.6f, Pink, White), 4.5).Shoes(Wine).Shawl().Hair(Silver).HairBun().Glasses(Gold)
            .Handbag(),

        Body("Grandpa", Fair, Grey).Top(Plaid(Cream, Khaki, Olive)).Trousers(Brown).HighWaist(Brown, 16).Straps(Wine, 16)
            .Shoes(Plaid(Red, Wine, Black), Cream).Fringe(White).Moustache(White, 3).BushyBrows().WalkingStick(),

        Body("Hippie", Fair, Green).Top(Stripes(1.5f, Red, Orange, Yellow, Lime, Sky, Purple), 17).Trousers(Denim)
            .Flares(Denim).FlowerHems().SuedeVest()
            .Print(White, "..####../.#.##.#./#..##..#/#..##..#/#.####.#/.#.##.#./..####..", 21).LongHair(Brown, 19)
            .Beard(Brown, 23.5).Shades(Pink, Gold).Headband(Pleats(1, Teal, Yellow)),

        Body("Luchador", Bronze).Trousers(Teal).Socks(Gold, 5, 7).Boots(Red).Laces(Stripes(0.5f, White, Red))
            .Muscles(0x9E683F).Sleeves(Red, 14.5, 16.5).ChampionBelt().WrestlingMask().Cape(),

        Body("Mountie", Fair, Blue).Top(Red, hem: 11).Buttons(Gold, 0.5).Neckline(Navy, 2).Socks(Navy, 0, 12).Belt(Brown)
            .RidingBreeches().Boots(Brown, 5.5).Sleeves(Brown, 0, 15.5).ShoulderBelt().Fringe(DarkBrown)
            .Hat(Khaki, Brown, 9, 2.5).PeakedCrown(),

        Body("Nerd", Pale, Green).Top(Checks(1, White, Sky), ShortSleeves).Trousers(Khaki, 4).HighWaist(Khaki, 15.5)
            .Straps(Green, 15.5).BowTie(Red).Badge(Pleats(0.5f, Blue, Red, Black)).Socks(White, 0, 4).Shoes(DarkBrown)
            .Hair(Ginger).Cowlick().Glasses(Black).TeethAndFreckles().Book(),

        Body("Prisoner", Golden).Suit(Stripes(1.5f, White, Black)).PrisonNumber().Shoes(Charcoal).Stubble().PrisonCap()
            .BallAndChain(),

        Body("Racer", Fair, Blue).Suit(Red).Seam(White).CheckeredStripe().Badge(Yellow).Belt(White, Black)
            .Sleeves(White, 21.5, 22.5).Sleeves(Black, 0, 15.5).Boots(Black, 3.5).Helmet(Centred(White, Red), 24)
            .ChinGuard().RaisedVisor(),

        Body("Runner", Ebony).Top(Lime, NoSleeves).Neckline(Ebony, 2).RaceNumber().Trousers(Navy, 9).Seam(White, 9)
            .Socks(White, 0, 3).Shoes(Orange, White).Sleeves(White, 14.5, 15.5).Hair(Black).FlatTop().Headband(Orange),

        Body("ShopKeeper", Golden).Top(Pleats(0.5f, White, Sky), 17).Trousers(Charcoal).Shoes(Brown).BowTie(Wine)
            .GreenApron().Fringe(DarkBrown).Moustache(DarkBrown, 3).Hat(Strands(Cream), Red, 7.5, 2).GroceryBasket(),

        Body("Tourist", 0xF4B49A, Blue).Top(Spots(Teal, 2.5f, 0.9f, Yellow, Pink), ShortSleeves).Trousers(Khaki, Shorts)
            .Socks(White, 0, 4.5).Shoes(Pleats(1, Brown, White), Brown).Straps(Black, 19).Fringe(Blond).Grin()
            .Hat(Cream, Khaki, 7, 2.5).Camera().Backpack(),

        Body("Boxer", Umber).Trousers(Blue, Shorts).Seam(White, Shorts).WideWaistband().Muscles(0x7A4B2E)
            .Front(0x7A4B2E, 2, (17, 17.5)).Boots(White).Laces(Stripes(0.5f, Blue, White)).BoxingGloves().CroppedHair()
            .StickingPlaster(),

        Body("DareDevil", Fair, Blue).Suit(Black)
            .Print(Yellow, "....####/...####./..####../.#######/....###./...##.../..##..../.#......")
            .Socks(Pleats(1, Orange, Black), 7, 9).Socks(Pleats(1, Orange, Yellow), 4, 7).Boots(Yellow).Belt(Orange, Silver)
            .Sleeves(Orange, 0, 16.5).Helmet(Centred(Orange, Yellow)).Shades(Sky, White).Grin().RocketPack(),

        Body("DiscoGuy", Umber).Suit(White).Flares(White).Neckline(Purple, 9).Neckline(Umber, 4).Belt(Purple).Medallion()
            .WideCollar().Shoes(Gold, Purple).Fringe(Black).Afro().Shades(Purple, Gold).Grin(),

        Body("Diver", Golden, Blue).Suit(Navy).Seam(Yellow).Straps(Yellow).Belt(Pleats(1.5f, Grey, Black), Silver)
            .Sleeves(Black, 0, 14.5).Shoes(Yellow, Yellow).Flippers().Helmet(Navy, 24).DivingMask().Snorkel().AirTanks(),

        Body("Hipster", Fair, Green).Top(Plaid(Red, Wine, Black), 17).Trousers(Navy, 3).Socks(Sky, 3, 4).Shoes(Tan, White)
            .Scarf().Fringe(Ginger).Beard(Ginger, 21.5).Glasses(Black).Beanie().CoffeeCup(),

        Body("Mexican", Bronze).Top(White).Trousers(Charcoal).Seam(Stripes(1, Silver, Charcoal)).Boots(Brown).Poncho()
            .Fringe(Black).Moustache(Black, 3.5).Sombrero(),

        Body("Rapper", Golden).Top(Purple, hem: 11).HoodiePocket().Socks(Denim, 0, 12).BaggyTrouserLegs().Shoes(White, Red)
            .GoldChain().PurpleHood().Sleeves(Gold, 14.5, 15.5).Cap(Red, White, isBackward: true).Fringe(DarkBrown)
            .Shades(Charcoal, Gold).Microphone(),

        Body("Reporter", Fair).Top(Khaki).Trousers(Charcoal).Skirt(Khaki, 7).Neckline(White, 6).Tie(Red)
            .Belt(Tan, DarkBrown).CoatButtons().Badge(Stripes(0.5f, White, Blue)).Shoes(DarkBrown).Fringe(DarkBrown)
            .Hat(Grey, Black, 7.5, 3).PressCard().PressMicrophone(),

        Body("DancerMan", Golden).Suit(Black).Neckline(White, 10).Buttons(Black, 0.3).BowTie(Red).Badge(Red)
            .Sleeves(White, 0, 15).Sash().CoatTails().Shoes(White).BlackToecaps().Fringe(Black).ThinMoustache()
            .Hat(Black, Red, 7, 6.5),

        Body("DancerWoman", Bronze).MakeUp(Red).Top(Red, NoSleeves).Neckline(Bronze, 3)
            .Skirt(Spots(Red, 2.5f, 0.7f, White), 6).Flounces().Shoes(Black).RuffledSleeves().Hair(Black).Chignon()
            .Earrings().HairFlower().Fan(),

        Body("SurferDude", Golden, Blue).Trousers(Spots(Orange, 2.5f, 0.9f, White), 6).Neckline(White, 3)
            .Neckline(Golden, 2).Front(0xC8925E, 3.5, (19.5, 20)).Sleeves(Teal, 14.5, 15).LongHair(Blond, 24.5).Grin()
            .SunscreenOnNose().Surfboard(),

        Body("AsianMaster", Golden).Top(White).Trousers(White, 3).Skirt(White, 10).Neckline(Wine, 8).Neckline(White, 5.5f)
            .WideSleeves().Shoes(Black, White).KnottedBelt().Fringe(Silver).Topknot().WhiteBrows().Moustache(White)
            .LongBeard(),

        Body("Aviator", Fair, Green).Top(Brown).ZipAndPockets().Badge(Gold).Trousers(Khaki).Boots(DarkBrown, 5.5)
            .Sleeves(Cream, 14.5, 15.5).Sleeves(DarkBrown, 0, 14.5).FlyingScarf().Helmet(DarkBrown).Headband(Tan).Goggles(),

        Body("Captain", Umber).Suit(Navy).Neckline(White).Buttons(Gold, (1, 2)).Sleeves(Stripes(0.5f, Gold, Navy), 15, 17.5)
            .Shoes(Black).GoldEpaulettes().Fringe(Silver).Beard(Silver).CaptainsCap(),

        Body("Cook", Bronze).Top(White, 16).Buttons(Black, (1, 2)).Trousers(Checks(0.5f, Black, Silver)).Shoes(Black)
            .WhiteApron().Neckerchief().Neckline(Red, 3.5f).Fringe(Black).Moustache(Black, 3.3).ChefsHat().FryingPan(),

        Body("Guard", Fair, Blue).Top(Red, hem: 11).Buttons(Gold, 0.5).Neckline(Black, 2).Belt(White).Socks(Black, 0, 12)
            .Seam(Red).Shoes(Black).Sleeves(Black, 14.5, 16).Sleeves(White, 0, 14.5).WhiteEpaulettes().BearskinHat(),

        Body("Graduate", Umber).MakeUp().Top(Navy).Skirt(Navy, 4).Neckline(White).Socks(Black, 0, 6).Shoes(Black)
            .GownSleeves().Stole().LongHair(Black, 23).Mortarboard().Diploma(),

        Body("HulaGirl", Bronze).MakeUp().Top(Teal, NoSleeves, 18).BareShoulders()
            .Skirt(Pleats(0.5f, Green, Lime, 0x6FB83F), 5.5).FlowerBelt().FlowerNecklace().Sleeves(Lime, 14.5, 15.5)
            .Socks(Lime, 2, 3).LongHair(DarkBrown, 17).LargeHairFlower(),

        Body("LifeSaver", Golden, Blue).Top(Yellow, ShortSleeves).Print(Red, Cross).Trousers(Red, Shorts)
            .Seam(White, Shorts).Hair(Blond).Shades(Blue).Cap(Red, Yellow).Lifebelt().Whistle(),

        Body("RoadCop", Bronze).Top(Sky, ShortSleeves).Neckline(Navy, 2.5f).Tie(Navy).Badge(Gold).ChestPockets()
            .Trousers(Navy).Seam(Yellow).Belt(Black, Silver).Holster().Boots(Black, 5.5).Sleeves(White, 0, 15.5)
            .Helmet(White, 28).PoliceHelmetTrim().Shades(Charcoal, Gold).Moustache(DarkBrown).StopSign(),

        Body("Sailor", Fair, Blue).Top(White).Trousers(Navy).Flares(Navy).Shoes(Black).Neckline(Blue, 7)
            .Neckline(Stripes(0.5f, White, Navy), 4).Sleeves(Stripes(0.5f, Blue, White), 14.5, 16.5).SailorCollar()
            .Hair(Ginger).Grin().SailorCap(),

        Body("SchoolGirl", Pale).MakeUp(Pink).Top(Navy).Neckline(White, 7).BowTie(Red).Badge(Gold).Straps(Red, 17)
            .Skirt(Plaid(Green, 0x2F6E4C, Navy), 7).Socks(White, 0, 6).Shoes(Brown).Hair(Brown).Bangs().Braids().SchoolBag(),

        Body("WeightLifter", Fair).Top(Stripes(1, Red, White), NoSleeves).Trousers(Stripes(1, Red, White), Shorts)
            .BroadChest().Neckline(Fair, 5).LiftingBelt().Biceps().Sleeves(Brown, 14.5, 16).Boots(Black)
            .Moustache(Black, 3.5).MoustacheEnds().Dumbbell(),
    ];
}
