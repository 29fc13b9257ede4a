/*
 * Describes each figure as a recipe, a chain of PlayerPainter calls, and hands the recipes to
 * SkinGenerator as the sets "players" and "crew". Wide and Slim wrap a recipe in a CreatureSkin
 * whose delegate makes a painter and runs the recipe on it. As later paint covers earlier paint, a
 * recipe starts with Body, goes on to the clothes, and leaves hats, hoods and glasses until after
 * them. With reaches the SkinArea directly for details that no painter method offers. A recipe
 * added to one of the four group arrays joins "players" without a further step.
 */
using static Quorvanel.Content.HairStyle;
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>
/// The skins of players: those that they can choose, and those that game modes put on them. Hair is painted last, over the
/// clothes.
/// </summary>
internal static class PlayerSkins
{
    /// <summary>
    /// Skin tones for Body. Lips, cheeks and brows are mixed from the tone, so a change here shifts
    /// the whole face of each skin that uses it.
    /// </summary>
    private const int Pale = 0xFBDCC4, Fair = 0xF3C6A0, Olive = 0xDDAE7E, Tan = 0xC68E5E, Brown = 0x9C6541, Deep = 0x6E452E;
    /// <summary>
    /// Used for hair, but Cocoa also serves as an eye colour and for trousers, shoes and a belt, so
    /// changing it reaches beyond hair.
    /// </summary>
    private const int Raven = 0x2B2630, Cocoa = 0x4E3222, Chestnut = 0x84502B, Blond = 0xE9C568, Ginger = 0xCB5F28,
        Ash = 0xD3D3D6;
    /// <summary>
    /// Cloth colours shared between groups: Drab is worn by Explorer and is also the base of the
    /// uniform of USA_Solider, over which Camouflage lays two colours of its own.
    /// </summary>
    private const int Khaki = 0xC2AB78, Drab = 0x66763F;

    /// <summary>The skin of the player in images that show what players hold.</summary>
    public static CreatureSkin Sample => Everyday()[0];

    /// <summary>
    /// Joins the four groups in this order. The group methods build their arrays anew on each call,
    /// so these skins are built separately from the one that Sample returns.
    /// </summary>
    public static void Make(AssetFolder assets) =>
        SkinGenerator.Make(assets, "players", [.. Everyday(), .. Trades(), .. Robbers(), .. Cops()]);

    /// <summary>
    /// Makes one skin for each entry of SpaceshipCrew.Suits. The entry's Color becomes the end of
    /// the skin's name, after "ai_skin_color_", and its Paint colours the suit, so two entries with
    /// the same Color would give two skins of one name.
    /// </summary>
    public static void MakeCrew(AssetFolder assets) => SkinGenerator.Make(assets, "crew",
        [.. SpaceshipCrew.Suits.Select(suit => Crew(suit.Color, suit.Paint))]);

    /// <summary>
    /// Sample takes the first entry, so placing a skin before Aaron changes the sample. Finn shows
    /// how lengths fit together on the leg: trousers of 6 fill rows 0 to 5, rows 6 to 8 stay skin,
    /// socks from 9 show in row 9, and shoes of height 2 cover rows 10 and 11. Hair follows jackets
    /// and skirts because long hair, ponytails and braids reach onto the coat; scarf, hat, glasses
    /// and beard follow Hair because they paint over it.
    /// </summary>
    private static CreatureSkin[] Everyday() =>
    [
        Wide("Aaron", p => p.Body(Olive, Green).Shirt(White).Jacket(Orange).Trousers(Navy).Shoes(Leather, 3)
            .Hair(Chestnut, Parted)),
        Slim("Abby", p => p.Body(Fair, Blue, lashes: true).Shirt(Yellow, 6).Dungarees(Denim).Shoes(Red, 2, White)
            .Hair(Chestnut, Braids)),
        Slim("Amara", p => p.Body(Deep, Hazel, lashes: true).Grin().Shirt(Yellow, 2).Skirt(Teal, 7).Belt(Orange).Shoes(Gold)
            .Print(2, 1, "1..1/.22.", Red, White).Hair(Raven, Curly).With(s => s["hat"].Around.Rows(1, 2).Fill(Orange))),
        Wide("Bruno", p => p.Body(Fair, Blue).Shirt(Red, 7).Plaid(7).Trousers(Denim).Belt().Shoes(Leather, 3)
            .Hair(Ginger, Short).Beard(Ginger).Hat(Green, 0x2F7A3E)),
        Wide("Dario", p => p.Body(Tan, Hazel).Shirt(White, 10).Jacket(0x3A3A46).Trousers(Denim).Shoes(Black, 3)
            .Hair(Raven, Spiky).Sunglasses().With(s => s["coat"].Rear.Draw(2, 3, ".11./1221/1221/.11.", Red, Yellow))),
        Slim("Elin", p => p.Body(Pale, Blue, lashes: true).Shirt(Sky, 11).Print(0, 4, "1.1.1.1./.1.1.1.1", White).Trousers(Navy)
            .Shoes(Cream, 4).Gloves(Red).Hair(Blond, Long).Scarf(Red).Hat(White, Red)),
        Wide("Finn", p => p.Body(Pale, Green).Grin().Hoodie(Green).Trousers(Khaki, 6).Socks(White, 9).Shoes(Blue, 2, White)
            .Hair(Ginger, Spiky)),
        Slim("Hana", p => p.Body(0xF4D3AC, Cocoa, lashes: true).Shirt(White, 10).Jacket(Pink, sleeves: 9).Skirt(Navy)
            .Print(3, 1, "11/11", Red).Socks(White, 7).Shoes(Cocoa).Hair(Raven, Bob)
            .With(s => s["hat"].Front.Draw(5, 0, "11/.1", Pink))),
        Wide("Jamal", p => p.Body(Deep, Hazel).Grin().Shirt(Purple, 0).Print(2, 3, "1111/...1/..1./.1../.1..", Yellow)
            .Trousers(Purple, 5)
            .Socks(White, 8).Shoes(Yellow, 3, White).Hair(Raven, Crop).With(s => s["hat"].Around.Rows(1, 2).Fill(White))),
        Slim("Kai", p => p.Body(Tan, Teal).Grin().Shirt(Teal)
            .Print(0, 2, ".1....../121...../.1...1../....121./.....1../..1...../.121..../..1.....", White, Yellow)
            .Trousers(Orange, 6).Shoes(Wood, 1).Hair(Blond, Parted)),
        Slim("Layla", p => p.Body(Olive, Hazel, lashes: true).Shirt(Cream, 11).Trousers(0x5A3A66).Jacket(0xB8566E, tails: 5)
            .Shoes(Cream)
            .Hood(Teal, 2, 8).With(s => s["coat"].Around.Folded.Draw(0, 0, "1111/.111/...1", Teal))),
        Slim("Mei", p => p.Body(0xEFC99C, Cocoa, lashes: true).Hoodie(Red).Trousers(Black)
            .With(s => s["leg"].Outer.Patch(1, 0, 1, 10, White))
            .Shoes(White, 2, Red).Hair(Raven, Ponytail)),
        Slim("Nova", p => p.Body(Pale, Purple, lashes: true).Shirt(Black, 9).Striped(Purple, 9).Skirt(0x44444F, 4).Socks(Black, 4)
            .Belt(Ink, Silver)
            .Shoes(Purple, 4).Hair(0x4FC3D9, Bob)),
        Wide("Otto", p => p.Body(Fair, Gray).Shirt(White, 10).Print(2, 1, "1111", Red).Jacket(0x9A7A3C, sleeves: 0)
            .Trousers(0x6B6258)
            .Shoes(Cocoa).Hair(Ash, Crop).Moustache(White).Glasses(Leather)),
        Slim("Priya", p => p.Body(Brown, Cocoa, lashes: true).Shirt(0xD6337F).Skirt(0xD6337F, 10).Shoes(Gold, 1)
            .With(s => s["coat"].Front.Draw(0, 0,
                "......12/.....122/....1221/...1221./..1221../.1221.../1221..../221...../21......", Gold, Orange))
            .With(s => s["sleeve"].Around.Rows(8, 9).Fill(Gold)).Hair(Raven, Long)),
        Wide("Tomas", p => p.Body(Brown, Hazel).Grin().Shirt(White, 11).Print(3, 1, "11/11/11/11/11/1.", Red)
            .Jacket(Navy, sleeves: 10)
            .Trousers(Navy).Shoes(Ink).Hair(Raven, Short)),
        Slim("Zoe", p => p.Body(Brown, Green, lashes: true).Grin().Shirt(White).Print(1, 3, "11..11/111111/.1111./..11..", Red)
            .Trousers(0x7FA6D9, 9).Shoes(Pink, 2, White).Hair(Cocoa, Curly).Glasses(Purple)),
    ];

    /// <summary>
    /// Witch pulls up socks from row 0, stripes them black, then adds a skirt of 6 and shoes of
    /// height 2, which leaves the stripes in rows 6 to 9. Firefighter fills rows 6 and 7 of coat,
    /// sleeve and gaiter yellow; the Rows(7) that follows narrows this band, so only row 7 turns
    /// silver. Wizard scatters its spots before Belt, Hair and Beard, which therefore stay plain.
    /// Knight gets its checks before jacket, shoes and gloves for the same reason.
    /// </summary>
    private static CreatureSkin[] Trades() =>
    [
        Wide("Builder", p => p.Body(Tan, Hazel).Shirt(Gray, 6).Jacket(Orange, sleeves: 0).Trousers(Denim).Belt().Shoes(Wood, 3)
            .Gloves(Cream)
            .With(s => s["coat"].Around.Rows(6, 7).Fill(Silver)).Hair(Cocoa, Crop).Moustache(Cocoa).Hat(Yellow, Gold)),
        Slim("Doctor", p => p.Body(Deep, Hazel, lashes: true).Grin().Shirt(Teal).Trousers(Teal).Jacket(White, tails: 5)
            .Shoes(White)
            .With(s => s["coat"].Front.Draw(0, 0, ".1....1./.1....1./.1....2./..2.....", Black, Gray))
            .With(s => s["sleeve"].Outer.Draw(0, 2, ".1./111/.1.", Green)).Hair(Raven, Ponytail)),
        Slim("Explorer", p => p.Body(Olive, Green, lashes: true).Grin().Shirt(Khaki).Trousers(Drab, 5).Belt().Socks(Cream, 7)
            .Shoes(Leather, 4)
            .With(s => s["coat"].Front.Draw(0, 0, "1..22.../.1.22.../..1...../...1..../....1.../.....1../......1./.......1",
                Leather, Red))
            .With(s => s["coat"].Rear.Draw(1, 1, "222222/111111/113311/111111/122221/122221/111111", Drab, Of(Drab, 0.8), Gold))
            .Hair(Chestnut, Ponytail).Hat(Cream, Leather)),
        Wide("Firefighter", p => p.Body(Brown, Hazel).Grin().Shirt(Black).Jacket(0x39404F, opening: 0).Trousers(0x39404F)
            .Gloves(Gold).Shoes(Ink, 3)
            .With(s => s["coat sleeve gaiter"].Around.Rows(6, 8).Fill(Yellow).Rows(7).Fill(Silver))
            .Hair(Raven, Crop).Hat(Red, 0xA52F2A).With(s => s["hat"].Front.Patch(3, 0, 2, 2, Gold))),
        Wide("Knight", p => p.Body(Fair, Blue).Shirt(Gray, 12).Trousers(Gray).With(s => s["body arm leg"].Checks(1).Shade(0.85))
            .Jacket(Blue, opening: 0, sleeves: 0, tails: 3).Belt().Shoes(Silver, 4).Gloves(Silver)
            .With(s => s["coat"].Front.Draw(2, 2, "1111/1221/1221/1221/.11.", Gold, White))
            .With(s => s["sleeve"].Rows(0, 3).Fill(Silver).Rows(2).Shade(0.8))
            .Hood(Silver, 3, 7).With(s => s["hat"].Front.Patch(3, 3, 2, 2, Gray)).With(s => s["hat"].Top.Middle(2).Fill(Red))),
        Slim("Ninja", p => p.Body(0xEFC99C, Cocoa).Shirt(0x2F3550, 12).Trousers(0x2F3550).Belt(Red, Red).Hood(0x2F3550, 3, 5)
            .Print(1, 0, "1....1/.1..1./..11../..1.../.1....", 0x565F88)
            .With(s => s["arm leg"].Rows(7, 11).Stripes(texel => texel.Local.Y, 2, 1).Fill(Gray)).Shoes(Ink, 1)
            .With(s => s["hat"].Around.Rows(2, 3).Fill(Red))),
        Wide("Pirate", p => p.Body(Tan, Blue).Shirt(White, 8).Striped(Navy, 8).Jacket(0x8E2B2B, 4, sleeves: 0).Trousers(Cocoa)
            .Belt(Ink).Shoes(Ink, 5)
            .Hair(Raven, Short).Beard(Raven).Hat(Red, Red).With(s => s["hat"].Rows(0, 2).Spots(3, 0.7).Fill(White))
            .With(s => s["hat"].Front.Draw(3, 2, ".1..1/..11./..11.", Ink))),
        Slim("Ranger", p => p.Body(Pale, Green, lashes: true).Shirt(0x4E8443, 7).Jacket(Leather, sleeves: 0).Trousers(0x5E5242)
            .Belt(Cocoa)
            .Gloves(Leather).Shoes(Cocoa, 5).Hair(Ginger, Braids).Hat(0x3E6E38, 0x3E6E38, rows: 1)
            .With(s => s["hat"].Rear.Fill(0x3E6E38)).With(s => s["hat"].Sides.Depth(1).Fill(0x3E6E38).Rim(0.85))
            .With(s => s["coat"].Rear.Draw(2, 1, "...33/..22./..22./.22../.22../22.../22...", Leather, Wood, White))),
        Wide("Robot", p => p.Body(Silver, Teal).Shirt(0x93A3B8, 3).Trousers(0x6F7F95, 4).Shoes(Orange, 3).Gloves(Orange)
            .With(s => s["arm leg"].Rows(4, 9).Stripes(texel => texel.Local.Y, 2, 1).Fill(Gray))
            .Print(1, 2, "111111/123341/111111/....../.5555./....../.5555.", Black, Red, Lime, Yellow, 0x56637A)
            .With(s => s["head"].Rim(0.82).Front.Folded.Draw(1, 2, "111/121/121/111/112", Ink, 0x66F0E6))
            .With(s => s["hat"].Sides.Patch(3, 3, 2, 3, Orange))),
        Slim("Witch", p => p.Body(Pale, Green, lashes: true).Shirt(0x53378C, 10).Socks(Orange, 0)
            .With(s => s["leg"].Stripes(texel => texel.Local.Y, 2, 1).Fill(Black)).Skirt(0x53378C, 6).Belt(Ink).Shoes(Ink)
            .Print(2, 4, ".11./1.../1.../.11.", Yellow).Hair(Ash, Long).Hat(0x3A2766, Gold)),
        Wide("Wizard", p => p.Body(Fair, Blue).Shirt(Blue).Trousers(Navy).Jacket(0x2F55B0, opening: 0, sleeves: 11, tails: 10)
            .Shoes(Leather)
            .With(s => s["coat sleeve gaiter"].Around.Rows(1, 9).Spots(4, 0.75).Fill(Yellow)).Belt(Gold).Hair(White, Long)
            .Beard(White)
            .With(s => s["coat"].Front.Folded.Draw(0, 0, ".111/..12/..11/...1/...1", White, Silver)).Hat(0x2F55B0, Gold)),
    ];

    /// <summary>
    /// Below its hat of two rows, t4 fills rows 2 to 4 of the hat layer with ink, then draws '-'
    /// cells on rows 3 and 4, where Body has painted the eyes. Such cells take no colour from the
    /// list, so the call passes none. te2 keeps the same two rows open by giving Hood 3 and 5, and
    /// its grin in row 6 ends up under the hood. The gloves of t4 come after its shirt, whose
    /// sleeves of 10 also fill row 9.
    /// </summary>
    private static CreatureSkin[] Robbers() =>
    [
        Wide("Outlaw", p => p.Body(Tan, Hazel).Shirt(Cream, 10).Jacket(Cocoa, sleeves: 0).Trousers(Leather).Belt(Ink, Silver)
            .Shoes(Cocoa, 4)
            .Hair(Raven, Short).Hat(0x5E3B22, Ink).With(s => s["hat"].Around.Rows(5).Fill(Red).Spots(2.5, 0.6).Fill(White))
            .With(s => s["coat"].Front.Folded.Draw(0, 0, "..11/...1", Red))),
        Wide("Escaped_Prisoner", p => p.Body(Fair, Gray).Shirt(Orange, 7).Trousers(Orange).Shoes(White)
            .Print(3, 0, "11/11", White)
            .Print(4, 3, "111/121", White, Ink).Hair(Cocoa, Crop).Beard(Mix(Fair, Cocoa, 0.35))
            .With(s => s["sleeve"].Around.Rows(9, 10).Fill(Gray))
            .With(s => s["coat"].Rear.Draw(1, 2, "111111/121221/111111", White, Ink))),
        Wide("t4", p => p.Body(Olive, Hazel).Shirt(White, 10).Striped(Black, 10).Trousers(Black).Shoes(Ink).Gloves(Ink)
            .Hair(Cocoa, Short)
            .Hat(0xB53730, 0x8E2B2B).With(s => s["hat"].Around.Rows(2, 5).Fill(Ink).Front.Folded.Draw(1, 3, "--/--"))),
        Wide("te2", p => p.Body(Brown, Hazel).Grin().Hoodie(0xB53730).Trousers(0x4A4A55).Shoes(White, 2, Red).Gloves(Ink)
            .Hood(Black, 3, 5)
            .With(s => s["coat"].Rear.Draw(1, 3, "..11../.1111./112211/112111/111211/112211/.1111.", Khaki, Green))),
        Slim("at", p => p.Body(Pale, Green, lashes: true).Shirt(Black, 10).Jacket(0x8E2B2B).Trousers(Black).Belt(Ink, Silver)
            .Shoes(0x8E2B2B, 4)
            .Gloves(Ink).Hair(Raven, Ponytail).With(s => s["hat"].Front.Folded.Draw(0, 2, "1111/1--1/1--1", Red))),
    ];

    /// <summary>
    /// USA_Solider gets its hat before Camouflage, so that the patches fall on the hat's two rows
    /// too, and passes only the 10 arm rows that the shirt covers, which keeps them off the hands.
    /// Its shoes come later and stay plain. ct2 selects coat texels whose normal points along Z,
    /// either way, so one Draw marks both front and rear; its Sunglasses follow Hood, which fills
    /// the whole hat layer. ct3 fills checks of ink into the white hat band in row 1.
    /// </summary>
    private static CreatureSkin[] Cops() =>
    [
        Wide("USA_Solider", p => p.Body(Tan, Blue).Shirt(Drab, 10).Trousers(Drab).Hair(Cocoa, Crop).Hat(Drab, Drab)
            .With(s => Camouflage(s["body leg"], s["arm"].Rows(0, 10), s["hat"].Rows(0, 2))).Belt(Cocoa, Silver).Shoes(Khaki, 3)
            .With(s => s["sleeve"].Around.Rows(2, 4).Fill(Blue))),
        Wide("ct", p => p.Body(Fair, Blue).Shirt(0x7FA9E6).Print(1, 1, "..11../..11../..11.2/..11.2/..1...", Navy, Gold)
            .Trousers(Navy).Belt(Ink, Silver)
            .Shoes(Ink).Hair(Chestnut, Short).Moustache(Chestnut).Hat(Navy, Ink)
            .With(s => s["hat"].Front.Patch(3, 0, 2, 1, Gold))),
        Wide("ct2", p => p.Body(Deep, Hazel).Grin().Shirt(Navy, 10).Jacket(0x30333D, opening: 0, sleeves: 0).Trousers(Navy)
            .Gloves(Ink).Shoes(Ink, 3)
            .With(s => s["coat"].Where(texel => Math.Abs(texel.Normal.Z) > 0.5)
                .Draw(1, 3, "111111/....../....../22.22./22.22.", White, Gray))
            .Hood(0x35508F, 2, 8).Sunglasses(0x3E9BD6)),
        Slim("ct3", p => p.Body(Olive, Hazel, lashes: true).Shirt(White).Jacket(Blue).Trousers(Navy).Belt(Ink, Silver)
            .Shoes(Ink, 3)
            .With(s => s["coat"].Front.Patch(6, 3, 1, 2, Gold)).Hair(Blond, Ponytail).Hat(Navy, White)
            .With(s => s["hat"].Around.Rows(1, 2).Checks(1).Fill(Ink))),
    ];

    /// <summary>A space suit in the colour by which the other players recognise a member of the crew.</summary>
    private static CreatureSkin Crew(string color, int suit) => Wide($"ai_skin_color_{color}", p => p
        .Body(Olive, Hazel).Shirt(suit, 12).Trousers(suit).Gloves(Silver).Shoes(Gray, 3).Belt(Gray, Silver).Hood(suit, 2, 7)
        .Print(2, 3, "1111/1231/1111", Silver, Red, Lime)
        .With(s => s["hat"].Front.Folded.Draw(0, 1, ".111/1.../1.../1.../1.../1.../.111", Silver))
        .With(s => s["hat"].Sides.Patch(3, 3, 2, 2, Silver))
        .With(s => s["coat"].Around.Rows(0, 1).Fill(Silver))
        .With(s => s["coat"].Rear.Folded.Draw(1, 1, "22./11./11./113/11./11./11./22.", Silver, Gray, Black)));

    /// <summary>
    /// Adds patches to cloth that already has its colour; what neither pass covers keeps that base.
    /// Callers narrow an area beforehand, by rows for example, to keep patches off skin or hair.
    /// </summary>
    private static void Camouflage(params SkinArea[] cloths)
    {
        foreach (var cloth in cloths)
        {
            // Both passes start from the whole cloth and not from each other's result, so the
            // second may also fall on patches of the first.
            cloth.Spots(3, 1.2).Fill(0x44522C);
            // Its own seed sets this scatter apart from the one above; where the two overlap, this
            // lighter colour wins.
            cloth.Spots(4, 1.1, seed: 5).Fill(0xA39A66);
        }
    }

    /// <summary>
    /// The painter is created inside the delegate, so each run starts with its own state and no
    /// skin tone carries over from one skin to the next. Fineness is set to 1 here, whereas
    /// ReptileSkins leaves it at its default.
    /// </summary>
    private static CreatureSkin Wide(string name, Action<PlayerPainter> dress) =>
        new(PlayerShapes.Wide, name, skin => dress(new PlayerPainter(skin)), Fineness: 1);

    /// <summary>
    /// Copies what Wide builds and replaces only the shape, so a change to the delegate or the
    /// fineness in Wide reaches slim figures too. The painter is not told the shape; its methods
    /// use the same rows and columns for both.
    /// </summary>
    private static CreatureSkin Slim(string name, Action<PlayerPainter> dress) =>
        Wide(name, dress) with { Shape = PlayerShapes.Slim };
}
