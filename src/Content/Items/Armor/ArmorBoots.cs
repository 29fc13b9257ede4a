namespace Quorvanel.Content;

/// <summary>
/// Boots that several suits of armour share, each in its own colours. The letters are those of <see cref="ArmorDesign"/>.
/// </summary>
internal static class ArmorBoots
{
    /// <summary>Soft boots with turned-down tops.</summary>
    public const string Soft = """
        TTTT TTTT TTTT
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        """;

    /// <summary>Laced boots with a thick sole.</summary>
    public const string Laced = """
        bbbb bbbb bbbb
        bttb bbbb bbbb
        bbbb bbbb bbbb
        bttb bbbb bbbb
        KKKK KKKK KKKK
        """;

    /// <summary>Plated shoes with a toe cap.</summary>
    public const string Sabatons = """
        tttt tttt tttt
        aaaa aaaa aaaa
        bbbb aaaa aaaa
        AAAA Aaaa aaaa
        AAAA Abbb bbbb
        """;

    /// <summary>High boots with a gem on the shin.</summary>
    public const string Jewelled = """
        .TT. .... ....
        TTTT TTTT TTTT
        aGGa aaaa aaaa
        aaaa aaaa aaaa
        AAAA Aaaa aaaa
        TTTT Tttt tttt
        """;

    /// <summary>Boots of solid rock.</summary>
    public const string Clogs = """
        rr.r rr.r rr.r
        rrrr rrrr rrrr
        RRRR RRRR RRRR
        RRRR RRRR RRRR
        """;

    /// <summary>Boots with a fur cuff and claws.</summary>
    public const string Furred = """
        FFFF FFFF FFFF
        FFFF FFFF FFFF
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        WaaW bbbb bbbb
        """;

    /// <summary>Sandals with straps and a jewelled anklet.</summary>
    public const string Sandals = """
        TGGT TGGT TGGT
        .tt. .tt. .tt.
        t..t t..t t..t
        .tt. .tt. .tt.
        aaaa aaaa aaaa
        """;

    /// <summary>Heavy boots with a glowing sole.</summary>
    public const string Thrusters = """
        AAAA AAAA AAAA
        kkkk kkkk kkkk
        aaaa aaaa aaaa
        AAAA AAAA AAAA
        GGGG GGGG GGGG
        """;

    /// <summary>Pointed boots with talons.</summary>
    public const string Clawed = """
        t..t .tt. .tt.
        aaaa aaaa aaaa
        abba aaaa aaaa
        aaaa aaaa aaaa
        TAAT bbbb bbbb
        """;
}
