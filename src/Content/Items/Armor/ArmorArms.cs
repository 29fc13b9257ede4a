namespace Quorvanel.Content;

/// <summary>
/// Sleeves of armour that several suits share, each in its own colours. The letters are those of <see cref="ArmorDesign"/>.
/// </summary>
internal static class ArmorArms
{
    /// <summary>Short sleeves with a bracer on the forearm.</summary>
    public const string Sleeve = """
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        tttt tttt tttt
        .... .... ....
        .... .... ....
        .... .... ....
        bbbb bbbb bbbb
        tbbt tbbt tbbt
        bbbb bbbb bbbb
        .... .... ....
        .... .... ....
        """;

    /// <summary>Sleeves of mail down to the elbow, and a cuff.</summary>
    public const string Mail = """
        aaaa aaaa aaaa
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        tttt tttt tttt
        .... .... ....
        .... .... ....
        .... .... ....
        .... .... ....
        .... .... ....
        """;

    /// <summary>Sleeves of overlapping plates down to the wrist.</summary>
    public const string Plates = """
        AAAA AAAA AAAA
        AAAA AAAA AAAA
        TTTT TTTT TTTT
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        ssss ssss ssss
        ssss ssss ssss
        aaaa aaaa aaaa
        acca acca acca
        tttt tttt tttt
        .... .... ....
        .... .... ....
        """;

    /// <summary>Sleeves with a wide shoulder, a gem, and a gauntlet.</summary>
    public const string Pauldron = """
        TTTT TTTT TTTT
        AAAA AGGA AGGA
        AAAA AGGA AGGA
        TTTT TTTT TTTT
        ssss ssss ssss
        ssss ssss ssss
        bbbb bbbb bbbb
        AAAA AAAA AAAA
        AAAA AGGA AGGA
        TTTT TTTT TTTT
        bbbb bbbb bbbb
        .... .... ....
        """;

    /// <summary>Sleeves made of lumps of rock.</summary>
    public const string Boulder = """
        RRRR RRRR RRRR
        RRRr RRRr RRRr
        RRRR RRRR RRRR
        rRRb rRRb rRRb
        bbbb bbbb bbbb
        .... .... ....
        .... .... ....
        rrrr rrrr rrrr
        RRRr RRRr RRRr
        rRRR rRRR rRRR
        bbbb bbbb bbbb
        .... .... ....
        """;

    /// <summary>Long sleeves with a patch, and gloves.</summary>
    public const string Jacket = """
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        aaaa aTTa aTTa
        aaaa aTTa aTTa
        aaaa aaaa aaaa
        bbbb bBBb bBBb
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        kkkk kkkk kkkk
        kkkk kkkk kkkk
        .... .... ....
        """;

    /// <summary>Sleeves with a pelt over the shoulder, and straps with claws.</summary>
    public const string Fur = """
        FFFF FFFF FFFF
        FFFF FFFF FFFF
        FFFF FFFF FFFF
        FffF FffF FffF
        f..f f..f f..f
        .... .... ....
        .... .... ....
        tttt tttt tttt
        aaaa aaaa aaaa
        tttt tttt tttt
        aaaa aaaa aaaa
        W..W W..W W..W
        """;

    /// <summary>Wide sleeves with a border.</summary>
    public const string Robe = """
        SSSS SSSS SSSS
        SSSS SSSS SSSS
        TTTT TTTT TTTT
        ssss ssss ssss
        ssss ssss ssss
        ssss ssss ssss
        ssss ssss ssss
        SSSS SSSS SSSS
        SSSS SSSS SSSS
        TTTT TTTT TTTT
        .... .... ....
        .... .... ....
        """;

    /// <summary>Sleeves of smooth shells with lines of light.</summary>
    public const string Circuit = """
        AAAA AAAA AAAA
        AAAA AAAA AAAA
        GGGG GGGG GGGG
        aaaa aaaa aaaa
        kkkk kkkk kkkk
        kkkk kkkk kkkk
        aaaa aaaa aaaa
        agga agga agga
        agga agga agga
        AAAA AAAA AAAA
        kkkk kkkk kkkk
        .... .... ....
        """;

    /// <summary>Bare arms with jewelled rings.</summary>
    public const string Bands = """
        TTTT TTTT TTTT
        GTTG GTTG GTTG
        TTTT TTTT TTTT
        .... .... ....
        .... .... ....
        tttt tttt tttt
        .... .... ....
        .... .... ....
        TTTT TTTT TTTT
        gGGg gGGg gGGg
        TTTT TTTT TTTT
        .... .... ....
        """;

    /// <summary>Sleeves of night sky below a shell.</summary>
    public const string Night = """
        AAAA AAAA AAAA
        AGGA AGGA AGGA
        TTTT TTTT TTTT
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        TTTT TTTT TTTT
        aaaa aaaa aaaa
        kkkk kkkk kkkk
        .... .... ....
        """;

    /// <summary>Ragged sleeves that end in points.</summary>
    public const string Tatters = """
        AAAA AAAA AAAA
        AAAA AAAA AAAA
        aAAa AaaA AaaA
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        abba baab baab
        aaaa aaaa aaaa
        abba baab baab
        aaaa aaaa aaaa
        baab abba abba
        b..b .bb. .bb.
        .... .... ....
        """;
}
