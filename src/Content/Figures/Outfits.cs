using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>The humans, each by what it wears and carries.</summary>
internal static class Outfits
{
    private const string
        Skull = ".######./########/#..##..#/#..##..#/########/.######./.#.##.#.",
        Cross = "..##../..##../######/######/..##../..##..";

    private static readonly Fabric _serape = Stripes(1, Red, Yellow, Green, White, Red, Teal);

    public static FigureBuilder[] All() =>
    [
        Body("Santa", Fair, Blue).Suit(Red).Belly(Red).Front(White, 1, (11, 24)).Boots(Black).On(Hips)
            .Box(Black, 4.7, (14, 15.5), (-2.7, 4.7)).Box(Gold, 1.3, (13.6, 15.9), (4.5, 5))
            .Box(White, 4.8, (11, 12.5), (-2.8, 4.8)).On(Shin).Box(White, (0, 4.7), (4, 5.5), 2.5).Sleeves(Green, 0, 14.5)
            .On(Forearm).Box(White, (4.2, 7.8), (14.5, 16), 1.8).Fringe(White).Beard(White, 20).Face(Pink, (3, 4.5), (27, 28))
            .Box(White, 5.7, (31, 33), 5.2).Box(Red, 4.5, (33, 35.5), 4).Box(Red, 2.7, (35, 38), (-4, 1.5)).Turn(-25)
            .Ball(White, 1.6, (35.5, 38.7), (-6.7, -3.5), 0.5f).On(Chest).Ball(Tan, 4.5, (14, 24), (-9.5, -2), 1.2f),

        Body("Elf", Pale, Green).Top(Green).Trousers(Stripes(1, White, Red)).Skirt(Green, 9.5).Belt(DarkBrown).Neckline(Red)
            .Buttons(Gold, 0.5).Shoes(Green).Box(Green, (1.3, 3.3), (1, 3.5), (3.5, 5))
            .Box(Gold, (1.7, 2.9), (3.3, 4.5), (3.2, 4.4)).Hair(Ginger).Grin()
            .Box(Pale, (5, 8.3), (28.3, 29.8), (0, 0.8)).Turn(0, 0, -30).Box(Red, 5.6, (32, 33.5), 5.2)
            .Box(Green, 4.2, (33.5, 35.5), 3.8).Box(Green, 2.7, (35.5, 37.5), (-3, 2)).Box(Green, 1.3, (37.5, 39.5), (-2.7, 0))
            .Box(Gold, 0.9, (39, 40.8), (-3.8, -2)),

        Body("Biker", Fair).Top(Black, NoSleeves).Print(White, Skull).Front(Black, 4.5, (14, 24)).Front(Grey, 2, (13.5, 24))
            .Buttons(Silver, (2.5, 3.5)).Trousers(Denim).Belt(DarkBrown, Silver).Boots(DarkBrown).Sleeves(Black, 12.5, 15)
            .Sleeves(Checks(0.5f, Teal, Fair), 20, 21.5).Fringe(Brown).Beard(Brown).Shades(Charcoal)
            .Box(Spots(Red, 2, 0.5f, White), 5.4, (31, 33.5), 5).Box(Red, (0.3, 1.8), (28, 31.5), (-6, -5)).Turn(15, 0, -25),

        Body("Cheerleader", Golden, Blue).MakeUp().Top(Red, NoSleeves, 16)
            .Print(White, ".###./#...#/#...#/#..#./.##.#", 22.5f, 1).Skirt(Pleats(1, Red, White), 8.5).Socks(White, 0, 4)
            .Shoes(White, Red).Hair(Blond).Box(Red, (5, 6.3), (31, 33), (-2.5, -0.5))
            .Ball(Strands(Blond), (5.7, 9.2), (26, 33), (-3.3, 0.3)).On(Forearm)
            .Ball(Checks(1, Yellow, Gold), (4, 9.5), (9, 14.5), 2.8, 1),

        Body("Clown", White, Blue).Suit(Spots(Yellow, 3, 1, Red, Blue, Green)).Sleeves(Stripes(1, Blue, White), 14.5, 24)
            .Sleeves(White, 0, 14.5).Shoes(Red, White).Ball(Red, (0, 5), (0, 3.2), (2, 7.5)).On(Chest)
            .Disc(Pleats(1, White, Pink), 6, (23, 24.2)).BowTie(Purple, 2.5).Face(Red, 3, (25, 26.5))
            .Face(Red, (2.5, 3.5), (26, 27)).Face(White, 2, (25.5, 26)).Face(Blue, (2, 3), (30, 32))
            .Ball(Red, 1.3, (26.4, 29), (4, 6.8), 0.4f).Ball(Strands(Orange), (3.8, 9), (28, 34), (-4, 2.5), 1)
            .Box(Strands(Orange), 5, (27, 32), (-5.5, -4)).Disc(Green, 3.2, (33, 33.7)).Box(Green, 1.8, (33.7, 36.5), 1.8),

        Body("Emo", Pale, Grey).Top(Black).Print(Pink, ".##..##./###.####/####.###/.##.###./..##.#../...##...")
            .Sleeves(Stripes(1, Black, Purple), 13, 20).Trousers(Charcoal).Belt(Checks(0.5f, Silver, Black), Silver)
            .Shoes(Purple, White).Face(Pale, 2.5, (25.5, 26.5)).Face(Wine, 1, (25.5, 26)).Face(Black, (1.5, 3.5), (27.5, 28))
            .LongHair(Black, 25).OnOneSide(Head).Box(Strands(Black), (1, 5.6), (27, 32.5), (4.5, 5.3))
            .Box(Black, (-2, 1), (30, 32.5), (4.5, 5.2)).Dye(Pink, (2, 3), (27, 34), (4.8, 6)).On(Chest)
            .Box(Black, 4, (21.5, 24.5), (-4.5, -2.5)),

        Body("Footballer", Umber).Top(Blue, ShortSleeves).Trousers(White, 5).Seam(Blue, 5).Socks(Blue, 0, 5).Shoes(Black, White)
            .On(Chest).Box(Blue, 4.8, (18, 24), 3).Print(White, "###.###/#.#...#/###..#./#.#..#./###..#.", 22.5f, 1)
            .On(UpperArm).Box(Blue, (4, 8.7), (21, 24.5), 2.7).Band(Yellow, 21, 21.8).Sleeves(White, 14.5, 15.5)
            .Helmet(Centred(Yellow, Blue)).Box(Silver, 5, (26.3, 26.9), (5.6, 6.2)).Box(Silver, 4, (24.4, 25), (5.6, 6.2))
            .Box(Silver, (4.6, 5.4), (24.4, 26.9), (3, 6.1)).OnOneSide(LeftForearm)
            .Ball(Brown, (-9.5, -5.5), (10.5, 14.5), (-2.5, 4.5), 1).Dye(White, (-10, -7.6), (10, 15), (0.5, 1.5)),

        Body("Grandma", Fair, Blue).MakeUp().Top(Lilac).Neckline(White).Buttons(White, 0.5).Socks(Cream, 0, 12)
            .Skirt(Spots(Purple, 2, 0.6f, Pink, White), 4.5).Shoes(Wine).On(Chest)
            .Box(Checks(0.5f, Pink, White), 5, (22, 24.2), 3).Hair(Silver).Ball(Strands(Silver), 2.7, (33, 37.5), (-4, 1.5))
            .Box(Brown, 4.5, (35, 35.5), (-1.5, -1)).Turn(0, 0, 15).Glasses(Gold).OnOneSide(LeftForearm)
            .Box(Wine, (-7.3, -4.9), (7, 10.5), 2.7).Box(Gold, (-6.4, -5.8), (10.5, 12), 1.3),

        Body("Grandpa", Fair, Grey).Top(Plaid(Cream, Khaki, Olive)).Trousers(Brown).On(Hips).Band(Brown, 13, 16)
            .Straps(Wine, 16).Shoes(Plaid(Red, Wine, Black), Cream).Fringe(White).Moustache(White, 3)
            .Box(White, (1, 4), (30.3, 31.3), (4.5, 5.1)).Face(0xD8A67F, 2.5, (32, 32.5)).OnOneSide(LeftForearm)
            .Box(DarkBrown, (-6.5, -5.5), (0.3, 13.5), (2.5, 3.5)).Box(DarkBrown, (-6.5, -5.5), (12.5, 13.5), (-2.5, 3.5)),

        Body("Hippie", Fair, Green).Top(Stripes(1.5f, Red, Orange, Yellow, Lime, Sky, Purple), 17).Trousers(Denim).Flares(Denim)
            .Band(Spots(Denim, 2, 0.7f, Yellow, Pink), 1.5, 3.5).On(Chest, Hips).Dye(Tan, (3, 5), (13, 24), Reach.Whole)
            .Print(White, "..####../.#.##.#./#..##..#/#..##..#/#.####.#/.#.##.#./..####..", 21).LongHair(Brown, 19)
            .Beard(Brown, 23.5).Shades(Pink, Gold).Headband(Pleats(1, Teal, Yellow)),

        Body("Luchador", Bronze).Trousers(Teal).Socks(Gold, 5, 7).Boots(Red)
            .Dye(Stripes(0.5f, White, Red), (1.5, 3), (2, 4.5), (2, 3)).Front(0x9E683F, 3.5, (19.5, 20))
            .Front(0x9E683F, 0.3, (15, 23)).Sleeves(Red, 14.5, 16.5).On(Hips).Box(Black, 4.7, (12.5, 15), 2.7)
            .Ball(Gold, 2.5, (11.7, 15.8), (1.8, 3.6), 0.6f).On(Head).Band(Teal, 27, 33)
            .Dye(Teal, (2.5, 6), (24, 27), Reach.Whole).Dye(Teal, 5, (24, 27), (-5, 0)).Face(Gold, (1, 4), (27.5, 30.5))
            .Face(Gold, (3, 5), (30, 32)).Face(White, (1.5, 3.5), (28, 30)).Face(Black, (1.5, 2.5), (28, 29.5))
            .Box(Red, 0.7, (31, 34.5), (-4.8, 4.8)).On(Chest).Box(Red, 5, (12, 24), (-3.9, -3.3)).Turn(8),

        Body("Mountie", Fair, Blue).Top(Red, hem: 11).Buttons(Gold, 0.5).Neckline(Navy, 2).Socks(Navy, 0, 12).Belt(Brown)
            .On(Thigh).Box(Navy, (0.2, 5), (7, 11), 2.4).Dye(Yellow, (4.9, 5), (7, 11), 0.6).Boots(Brown, 5.5)
            .Sleeves(Brown, 0, 15.5).OnOneSide(Chest).Box(Brown, 0.5, (14, 24.5), 2.7).Turn(0, 0, -32).Fringe(DarkBrown)
            .Hat(Khaki, Brown, 9, 2.5).Box(Khaki, 3, (35.2, 36.7), 2.7),

        Body("Nerd", Pale, Green).Top(Checks(1, White, Sky), ShortSleeves).Trousers(Khaki, 4).On(Hips).Band(Khaki, 13, 15.5)
            .Straps(Green, 15.5).BowTie(Red).Badge(Pleats(0.5f, Blue, Red, Black)).Socks(White, 0, 4).Shoes(DarkBrown)
            .Hair(Ginger).Box(Ginger, 0.5, (33.5, 36), (-3, -2)).Turn(-25).Glasses(Black).Face(White, 1, (24.5, 25.5))
            .Face(Checks(0.5f, Tan, Pale), (2.5, 4.5), (26.5, 27.5)).OnOneSide(LeftForearm)
            .Box(Wine, (-9, -7.5), (10.5, 16), 2.3).Dye(White, (-8.6, -7.9), (10, 17), (-2, 3)),

        Body("Prisoner", Golden).Suit(Stripes(1.5f, White, Black)).Front(White, 3, (18, 22.5)).Back(White, 3, (18, 22.5))
            .Print(Black, "###.#.#.###/..#.#.#.#../###.###.###/#.....#...#/###...#.###", 21.5f).Shoes(Charcoal)
            .Face(0xAE8C68, (2, 5), (24, 26)).Face(0xAE8C68, 2, (24, 25)).Box(Stripes(1, Black, White), 5.3, (31.5, 35), 4.8)
            .OnOneSide(Shin).Box(Grey, (0, 4.7), (2.3, 3.5), 2.4).Box(Grey, (2, 2.8), (2, 2.8), (-5, -2))
            .Ball(Charcoal, (0.3, 4.8), (0, 4.5), (-9, -4.5)),

        Body("Racer", Fair, Blue).Suit(Red).Seam(White).On(Chest, Hips).Band(Checks(1, White, Black), 19, 21).Badge(Yellow)
            .Belt(White, Black).Sleeves(White, 21.5, 22.5).Sleeves(Black, 0, 15.5).Boots(Black, 3.5)
            .Helmet(Centred(White, Red), 24).Box(Red, 5.7, (23.7, 26.7), (3, 6.2))
            .Dye(Pleats(0.5f, Black, Red), 2, (24.5, 26), (6, 7)).Box(Navy, 5.4, (31, 33.3), (5, 5.9)).Turn(-20),

        Body("Runner", Ebony).Top(Lime, NoSleeves).Neckline(Ebony, 2).Front(White, 2.5, (15.5, 20)).Back(White, 2.5, (15.5, 20))
            .Print(Black, "#.#.###/#.#...#/###.###/..#.#../..#.###", 19).Trousers(Navy, 9).Seam(White, 9).Socks(White, 0, 3)
            .Shoes(Orange, White).Sleeves(White, 14.5, 15.5).Hair(Black).Box(Strands(Black), 5, (33, 35), 4.5).Headband(Orange),

        Body("ShopKeeper", Golden).Top(Pleats(0.5f, White, Sky), 17).Trousers(Charcoal).Shoes(Brown).BowTie(Wine)
            .Front(Green, 3, (17, 21.5)).Straps(Green, 21).On(Hips).Box(Green, 4, (9, 17), (2.5, 3))
            .Dye(Lime, 2, (12, 14.5), (2.9, 3)).Band(Green, 15, 16).Fringe(DarkBrown).Moustache(DarkBrown, 3)
            .Hat(Strands(Cream), Red, 7.5, 2).OnOneSide(LeftForearm).Box(Checks(0.5f, Tan, Brown), (-9, -4.8), (7, 10), 3)
            .Box(Brown, (-7, -6.3), (10, 12), 0.5).Box(Red, (-8.3, -6), (10, 11.3), (1, 2.7))
            .Box(Lime, (-8.3, -6), (10, 11.5), (-2.7, -1)),

        Body("Tourist", 0xF4B49A, Blue).Top(Spots(Teal, 2.5f, 0.9f, Yellow, Pink), ShortSleeves).Trousers(Khaki, Shorts)
            .Socks(White, 0, 4.5).Shoes(Pleats(1, Brown, White), Brown).Straps(Black, 19).Fringe(Blond).Grin()
            .Hat(Cream, Khaki, 7, 2.5).On(Chest).Box(Black, 2.7, (16.5, 19.7), (2.5, 4.3))
            .Box(Silver, 1.2, (17, 19.2), (4.3, 5.5)).Dye(Sky, 0.7, (17.5, 18.7), (5.4, 6))
            .Box(Orange, 3.7, (15, 23), (-6, -2.5)).Box(Yellow, 2.5, (15.5, 18.5), (-6.8, -6)),

        Body("Boxer", Umber).Trousers(Blue, Shorts).Seam(White, Shorts).On(Hips).Box(White, 4.7, (13, 15), 2.7)
            .Front(0x7A4B2E, 3.5, (19.5, 20)).Front(0x7A4B2E, 0.3, (15, 23)).Front(0x7A4B2E, 2, (17, 17.5)).Boots(White)
            .Dye(Stripes(0.5f, Blue, White), (1.5, 3), (2, 4.5), (2, 3)).On(Forearm).Ball(Red, (3.8, 9), (10, 15.5), 2.8)
            .Box(White, (4.2, 7.8), (15.5, 16.5), 1.8).On(Head).Band(Black, 31.5, 33).Dye(Black, 5, (27, 33), (-5, -1))
            .OnOneSide(Head).Dye(Cream, (2.5, 4.5), (26.5, 27.5), (4, 5)),

        Body("DareDevil", Fair, Blue).Suit(Black)
            .Print(Yellow, "....####/...####./..####../.#######/....###./...##.../..##..../.#......")
            .Socks(Pleats(1, Orange, Black), 7, 9).Socks(Pleats(1, Orange, Yellow), 4, 7).Boots(Yellow).Belt(Orange, Silver)
            .Sleeves(Orange, 0, 16.5).Helmet(Centred(Orange, Yellow)).Shades(Sky, White).Grin().On(Chest)
            .Box(Silver, (0.5, 4), (15, 24), (-6.3, -2.7)).Box(Red, (1.2, 3.3), (24, 26.5), (-7, -5))
            .Box(Charcoal, (1, 3.5), (13.5, 15), (-5.8, -3.2)).Box(Yellow, (1.5, 3), (11, 13.5), (-5.3, -3.7)),

        Body("DiscoGuy", Umber).Suit(White).Flares(White).Neckline(Purple, 9).Neckline(Umber, 4).Belt(Purple).On(Chest)
            .Box(Gold, 0.8, (19.5, 21), (2.5, 3)).Box(Purple, (2, 5), (22.3, 23.8), (2.5, 3)).Turn(0, 0, 20).Shoes(Gold, Purple)
            .Fringe(Black).Ball(Strands(Black), 8, (29.5, 39.5), (-7.5, 4.4), 1.6f)
            .Box(Strands(Black), 5.5, (31.7, 37), (4, 5.8)).Shades(Purple, Gold).Grin(),

        Body("Diver", Golden, Blue).Suit(Navy).Seam(Yellow).Straps(Yellow).Belt(Pleats(1.5f, Grey, Black), Silver)
            .Sleeves(Black, 0, 14.5).Shoes(Yellow, Yellow).Box(Pleats(1, Yellow, Gold), (0, 5.3), (0, 0.8), (3, 8.5))
            .Helmet(Navy, 24).Box(Sky, 4.2, (27.5, 30.5), (4.5, 5.3)).Dye(Black, (1.5, 2.5), (28, 29.5), (5.2, 5.3))
            .Glasses(Orange).Box(Orange, 4.6, (30.3, 31), (4.5, 5.7)).Box(Orange, 4.6, (27, 27.7), (4.5, 5.7))
            .Box(Charcoal, 1.2, (24.7, 26.5), (4.5, 6)).OnOneSide(Head).Box(Orange, (0, 7), (25, 26), (4.6, 5.6))
            .Box(Orange, (6, 7), (25, 37), (3.7, 4.7)).On(Chest).Ball(Yellow, (0, 4.2), (13, 23.5), (-6.7, -2.3))
            .Box(Silver, 2.7, (23.3, 24), (-5.2, -4)),

        Body("Hipster", Fair, Green).Top(Plaid(Red, Wine, Black), 17).Trousers(Navy, 3).Socks(Sky, 3, 4).Shoes(Tan, White)
            .On(Chest).Box(Teal, 3.5, (22, 24), 3.3).Fringe(Ginger).Beard(Ginger, 21.5).Glasses(Black)
            .Box(Pleats(0.5f, Gold, 0xC9921F), 5.6, (31.3, 33.3), 5.1).Box(Gold, 4.7, (33, 36), (-5, 3.7)).Turn(-14)
            .OnOneSide(LeftForearm).Box(White, (-7.2, -4.8), (11.5, 15), (1.5, 3.9)).Dye(Brown, 9, (12.5, 14), (1.6, 4))
            .Box(DarkBrown, (-7.4, -4.6), (15, 15.6), (1.5, 4.1)),

        Body("Mexican", Bronze).Top(White).Trousers(Charcoal).Seam(Stripes(1, Silver, Charcoal)).Boots(Brown).On(Chest)
            .Box(_serape, 4.9, (17, 24.2), 3.1).On(Hips).Box(_serape, 3.3, (14, 17.5), 3)
            .Band(Pleats(0.5f, Yellow, Red), 13.5, 14.5).On(UpperArm).Box(_serape, (4.5, 8), (20, 24), 2.3).Fringe(Black)
            .Moustache(Black, 3.5).Hat(Strands(Blond), Checks(0.6f, Red, Green), 11, 3).Disc(Red, 11.4, (31.9, 32.4))
            .Box(Strands(Blond), 3, (35.7, 38.5), 2.7),

        Body("Rapper", Golden).Top(Purple, hem: 11).Front(0x6A3DA3, 2.5, (13, 15.5)).Socks(Denim, 0, 12).On(Shin)
            .Box(Denim, (0, 4.8), (2, 6), 2.5).Shoes(White, Red).Neckline(Gold, 6).Neckline(Purple, 4.5f).On(Chest)
            .Box(Gold, 1.3, (16.5, 19), (2.5, 3.2)).Box(Purple, 4.2, (21, 24.5), (-5, -2.5)).Sleeves(Gold, 14.5, 15.5)
            .Cap(Red, White, isBackward: true).Fringe(DarkBrown).Shades(Charcoal, Gold).OnOneSide(LeftForearm)
            .Box(Black, (-6.5, -5.5), (12.5, 13.5), (-2, 3.5)).Ball(Silver, (-7.2, -4.8), (11.8, 14.2), (3.3, 5.7), 0.4f),

        Body("Reporter", Fair).Top(Khaki).Trousers(Charcoal).Skirt(Khaki, 7).Neckline(White, 6).Tie(Red).Belt(Tan, DarkBrown)
            .Front(DarkBrown, (1.5, 2.5), (16, 17)).Badge(Stripes(0.5f, White, Blue)).Shoes(DarkBrown).Fringe(DarkBrown)
            .Hat(Grey, Black, 7.5, 3).OnOneSide(Head)
            .Box(Stripes(1, White, Silver), (1.5, 4), (33.3, 36.5), (4.2, 4.5)).Turn(0, 0, 12).OnOneSide(LeftForearm)
            .Box(Charcoal, (-6.5, -5.5), (12.5, 13.5), (-2, 3)).Box(Blue, (-7.1, -4.9), (11.9, 14.1), (2.5, 4))
            .Ball(Red, (-7.4, -4.6), (11.6, 14.4), (4, 7), 0.5f),

        Body("DancerMan", Golden).Suit(Black).Neckline(White, 10).Buttons(Black, 0.3).BowTie(Red).Badge(Red)
            .Sleeves(White, 0, 15).On(Hips).Box(Red, 4.7, (13, 15), 2.7).Box(Black, (0.5, 4), (6.5, 13), (-3.4, -2.8)).Turn(10)
            .Shoes(White).Dye(Black, 5, 2, (2, 4)).Fringe(Black).Face(Black, (0.5, 2.5), (26.5, 27)).Hat(Black, Red, 7, 6.5),

        Body("DancerWoman", Bronze).MakeUp(Red).Top(Red, NoSleeves).Neckline(Bronze, 3).Skirt(Spots(Red, 2.5f, 0.7f, White), 6)
            .On(Shin).Box(Pleats(1, Red, Wine), (0, 6.2), (3, 6.3), 4.3).Band(Black, 3, 3.7).Shoes(Black).On(UpperArm)
            .Box(Pleats(1, Red, Wine), (4.2, 8.3), (21, 23), 2.2).Hair(Black).Ball(Strands(Black), 2.7, (28, 33), (-8.5, -4))
            .Box(Gold, (5.1, 5.6), (24.7, 27), (-0.5, 1)).OnOneSide(Head).Ball(Red, (3.3, 7), (30.5, 34.2), (1.5, 5.2), 0.6f)
            .OnOneSide(LeftForearm).Box(Pleats(1, Black, Gold), (-7.9, -7.5), (8, 13), 2.5).Turn(45),

        Body("SurferDude", Golden, Blue).Trousers(Spots(Orange, 2.5f, 0.9f, White), 6).Neckline(White, 3).Neckline(Golden, 2)
            .Front(0xC8925E, 3.5, (19.5, 20)).Sleeves(Teal, 14.5, 15).LongHair(Blond, 24.5).Grin()
            .Dye(White, 0.7, (27, 28), (4.6, 6)).On(Chest).Box(Centred(Teal, White), 4, (7, 35), (-7, -6)).Turn(0, 0, -28)
            .Box(Centred(Teal, White), 2.8, (4, 38), (-7, -6)).Turn(0, 0, -28)
            .Box(White, 1.3, (2, 40), (-7, -6)).Turn(0, 0, -28).Box(Charcoal, 1, (19, 21), (-6, -2.5)),

        Body("AsianMaster", Golden).Top(White).Trousers(White, 3).Skirt(White, 10).Neckline(Wine, 8).Neckline(White, 5.5f)
            .On(Forearm).Box(White, (4.3, 8.3), (14.5, 17.5), 2.4).Band(Wine, 14.5, 15).Shoes(Black, White).On(Hips)
            .Box(Black, 4.9, (13.5, 15), 3.2).Box(Black, (0.4, 1.5), (10, 14), (3.5, 3.9)).Turn(0, 0, -18).Fringe(Silver)
            .Ball(Silver, 1.8, (32.5, 36.5), (-2.8, 0.8), 0.5f).Box(Wine, 3.5, (34.3, 34.9), (-1.3, -0.7))
            .Box(White, (1, 5), (30.3, 31.2), (4.5, 5.1)).Turn(0, 0, 10).Moustache(White)
            .Box(White, (2, 2.8), (22.5, 26.5), (4.5, 5.2)).Box(Strands(White), 1.2, (19, 25), (4, 5.2)),

        Body("Aviator", Fair, Green).Top(Brown).Front(Gold, 0.3, (14, 23)).Front(DarkBrown, (1.5, 3.5), (15.5, 17.5))
            .Badge(Gold).Trousers(Khaki).Boots(DarkBrown, 5.5).Sleeves(Cream, 14.5, 15.5).Sleeves(DarkBrown, 0, 14.5).On(Chest)
            .Box(Strands(Cream), 5, (22.3, 24), 3.1).Box(White, 3, (22.5, 24), (2, 3.8)).OnOneSide(Chest)
            .Box(White, (1, 3.5), (21.5, 22.3), (-10, -2.5)).Turn(-25, -20).Helmet(DarkBrown).Headband(Tan)
            .Box(Silver, (0.5, 4.3), (30.8, 33.8), (5, 6)).Dye(Sky, (1, 3.8), (31.3, 33.3), (5.9, 6)),

        Body("Captain", Umber).Suit(Navy).Neckline(White).Buttons(Gold, (1, 2)).Sleeves(Stripes(0.5f, Gold, Navy), 15, 17.5)
            .Shoes(Black).On(UpperArm).Box(Gold, (4.3, 7.9), (23.3, 24.1), 1.7).Fringe(Silver).Beard(Silver)
            .Box(Black, 5.4, (31.3, 32.8), 5).Box(Black, 4.3, (31.2, 31.8), (5, 7.3)).Box(White, 6.2, (32.8, 34.8), (-5.6, 6))
            .Box(Gold, 1.1, (32, 34.2), (5.9, 6.3)).Box(Gold, 4.5, (31.8, 32.3), (5, 5.3)),

        Body("Cook", Bronze).Top(White, 16).Buttons(Black, (1, 2)).Trousers(Checks(0.5f, Black, Silver)).Shoes(Black).On(Hips)
            .Box(White, 4.2, (8.5, 14.5), (2.5, 3)).On(Chest).Box(Red, 3, (22.7, 24), 2.9).Neckline(Red, 3.5f).Fringe(Black)
            .Moustache(Black, 3.3).Box(Pleats(1, White, 0xE0E2E4), 5.2, (31.5, 36), 4.8).Ball(White, 6.7, (35, 40), 6.2, 1)
            .OnOneSide(LeftForearm).Box(Brown, (-6.5, -5.5), (8.5, 12), 0.5).Ball(Charcoal, (-7.6, -5), (2.5, 9), 3.2, 0.8f),

        Body("Guard", Fair, Blue).Top(Red, hem: 11).Buttons(Gold, 0.5).Neckline(Black, 2).Belt(White).Socks(Black, 0, 12)
            .Seam(Red).Shoes(Black).Sleeves(Black, 14.5, 16).Sleeves(White, 0, 14.5).On(UpperArm)
            .Box(White, (4.5, 7.6), (23.3, 23.9), 1).On(Head).Ball(Strands(Black), 6.5, (30, 42), (-6.2, 5.6), 0.9f)
            .Box(Strands(Black), 5.6, (27, 31), (-5.3, -1)).Box(Gold, (4.9, 5.3), (24, 30.5), (2.5, 3.3))
            .Box(Gold, 5.2, (23.7, 24.4), (2.5, 4.7)).OnOneSide(Head).Box(Red, (-7.1, -6.3), (34, 40), (0, 1.7)),

        Body("Graduate", Umber).MakeUp().Top(Navy).Skirt(Navy, 4).Neckline(White).Socks(Black, 0, 6).Shoes(Black).On(Forearm)
            .Box(Navy, (4.3, 8.3), (14.5, 18), 2.5).On(Chest).Box(Gold, (1.7, 3.3), (14, 24.1), (2.5, 3.2)).LongHair(Black, 23)
            .Box(Navy, 5.1, (33, 35), 4.7).Box(Navy, 6.3, (35, 35.7), 6.3).Turn(0, 45).OnOneSide(Head)
            .Box(Gold, (0, 7.5), (35.7, 36), 0.3).Box(Gold, (7.3, 8.2), (31.5, 36), 0.45).OnOneSide(LeftForearm)
            .Box(Cream, (-6.8, -5.2), (12, 13.6), 5).Dye(Red, 9, (12, 13.6), (2.5, 3.5)),

        Body("HulaGirl", Bronze).MakeUp().Top(Teal, NoSleeves, 18).On(Chest).Band(Bronze, 21.5, 24)
            .Skirt(Pleats(0.5f, Green, Lime, 0x6FB83F), 5.5).On(Hips).Box(Checks(1, Pink, Yellow), 4.9, (13, 14.3), 3.2)
            .On(Chest).Box(Checks(1, Pink, White), (2, 3.7), (21, 24.2), (-2.8, 3.4))
            .Box(Checks(1, Pink, Yellow), 2.7, (19.7, 21.4), (2.5, 3.5)).Sleeves(Lime, 14.5, 15.5).Socks(Lime, 2, 3)
            .LongHair(DarkBrown, 17).OnOneSide(Head).Ball(Pink, (-7, -3), (30, 34), (3, 5.8), 0.7f)
            .Dye(Yellow, (-5.5, -4.5), (31.5, 32.5), (5.7, 6)),

        Body("LifeSaver", Golden, Blue).Top(Yellow, ShortSleeves).Print(Red, Cross).Trousers(Red, Shorts).Seam(White, Shorts)
            .Hair(Blond).Shades(Blue).Cap(Red, Yellow).On(Hips).Box(Orange, 4, (14, 17), (3.2, 6.5))
            .Box(Orange, 4, (14, 17), (-6.5, -3.2)).Box(White, (3, 6.3), (13.8, 17.2), (1.9, 5.5))
            .Box(White, (3, 6.3), (13.8, 17.2), (-5.5, -1.9)).On(Chest).Box(Silver, 0.5, (22, 23), (2.5, 3.7)),

        Body("RoadCop", Bronze).Top(Sky, ShortSleeves).Neckline(Navy, 2.5f).Tie(Navy).Badge(Gold)
            .Front(Blue, (1.5, 3.5), (19, 19.5)).Trousers(Navy).Seam(Yellow).Belt(Black, Silver)
            .Box(Black, (2.5, 4), (11.5, 14.5), (2.5, 3.5)).Boots(Black, 5.5).Sleeves(White, 0, 15.5).Helmet(White, 28)
            .Band(Checks(1, Navy, White), 31, 33).Box(Black, 4.5, (30.8, 31.4), (5, 7)).Box(Gold, 1, (32, 34.3), (5, 5.6))
            .Shades(Charcoal, Gold).Moustache(DarkBrown).OnOneSide(LeftForearm).Box(White, (-6.4, -5.6), (8, 12), 0.4)
            .Ball(Red, (-8.8, -4.4), (4, 8.4), 0.9, 0.6f),

        Body("Sailor", Fair, Blue).Top(White).Trousers(Navy).Flares(Navy).Shoes(Black).Neckline(Blue, 7)
            .Neckline(Stripes(0.5f, White, Navy), 4).Sleeves(Stripes(0.5f, Blue, White), 14.5, 16.5).On(Chest)
            .Box(Blue, 4, (19.5, 24.1), (-3, -2.5)).Dye(White, 4, (20, 20.5), (-3, -2.9)).Box(Red, 0.8, (16, 19), (2.5, 3.1))
            .Hair(Ginger).Grin().Box(Blue, 4.9, (33, 34.2), 4.6).Disc(White, 6.7, (34.2, 35.6))
            .Ball(Red, 1.3, (35.2, 37.6), 1.3, 0.4f),

        Body("SchoolGirl", Pale).MakeUp(Pink).Top(Navy).Neckline(White, 7).BowTie(Red).Badge(Gold).Straps(Red, 17)
            .Skirt(Plaid(Green, 0x2F6E4C, Navy), 7).Socks(White, 0, 6).Shoes(Brown).Hair(Brown)
            .Box(Strands(Brown), 4.8, (30.6, 32), (4.5, 5)).Box(Stripes(1, Brown, 0x6B4225), (5, 6.8), (22, 30), (-3.5, -1.7))
            .Box(Yellow, (4.8, 7.1), (23, 24.2), (-3.8, -1.4)).On(Chest).Box(Red, 3.8, (15, 22.5), (-6, -2.5))
            .Box(Wine, 3.9, (19, 22.7), (-6.2, -2.5)).Dye(Gold, 0.6, (19, 20), (-7, -6)),

        Body("WeightLifter", Fair).Top(Stripes(1, Red, White), NoSleeves).Trousers(Stripes(1, Red, White), Shorts).On(Chest)
            .Box(Stripes(1, Red, White), 4.8, (18.5, 24), 3.3).Neckline(Fair, 5).On(Hips).Box(Brown, 4.8, (13, 16), 2.8)
            .Box(Gold, 1.2, (13.3, 15.7), (2.5, 3.1)).On(UpperArm).Ball(Fair, (4, 9.2), (18, 24.3), 2.8)
            .Sleeves(Brown, 14.5, 16).Boots(Black).Moustache(Black, 3.5).Box(Black, (3.2, 4.2), (26, 28), (4.5, 5.3))
            .OnOneSide(LeftForearm).Box(Silver, (-6.5, -5.5), (12.5, 13.5), 4)
            .Ball(Charcoal, (-8.8, -4.4), (10.8, 15.2), (3, 7.4)).Ball(Charcoal, (-8.8, -4.4), (10.8, 15.2), (-7.4, -3)),
    ];
}
