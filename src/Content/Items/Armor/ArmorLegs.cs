namespace Quorvanel.Content;

/// <summary>
/// Leggings that several suits of armour share, each in its own colours. The letters are those of <see cref="ArmorDesign"/>.
/// </summary>
internal static class ArmorLegs
{
    /// <summary>Soft trousers with a patch on the knee.</summary>
    public const string Breeches = """
        bbbb bbbb bbbb
        aaaa atta aaaa
        aaaa aaaa aaaa
        aaaa atta aaaa
        aaaa aaaa aaaa
        acca atta aaaa
        acca aaaa aaaa
        aaaa atta aaaa
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings of mail with a garter.</summary>
    public const string Chausses = """
        ssss ssss ssss
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        aaaa aaaa aaaa
        tttt tttt tttt
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        mmmm mmmm mmmm
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings of plates with a guard on the knee.</summary>
    public const string Greaves = """
        tttt tttt tttt
        aaaa aaaa aaaa
        acca aaaa aaaa
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        tttt ssss ssss
        tcct ssss ssss
        aaaa aaaa aaaa
        acca aaaa aaaa
        aaaa aaaa aaaa
        .... .... ....
        .... .... ....
        """;

    /// <summary>A skirt of plates over greaves with a gem.</summary>
    public const string Tassets = """
        tttt tttt tttt
        aaaa aaaa aaaa
        bbbb bbbb bbbb
        aaaa aaaa aaaa
        tttt tttt tttt
        ssss ssss ssss
        tggt ssss ssss
        tggt tttt tttt
        aaaa aaaa aaaa
        aaaa aaaa aaaa
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings of rock slabs on cords.</summary>
    public const string Slabs = """
        tttt tttt tttt
        rrrr rrrr rrrr
        rrrr rrrr rrrr
        rrrb rrrb rrrb
        bbbb bbbb bbbb
        .... .... ....
        rrrr rrrr rrrr
        rrrr rrrr rrrr
        brrr brrr brrr
        rrrr rrrr rrrr
        .... .... ....
        .... .... ....
        """;

    /// <summary>Trousers with pockets and knee pads.</summary>
    public const string Cargo = """
        kkkk kkkk kkkk
        aaaa aaaa aaaa
        abaa bbbb abba
        aaab bttb aaaa
        baaa bbbb aaaa
        akka aaaa aaaa
        akka kkkk kkkk
        aaaa aaaa aaaa
        aaba aaaa aaaa
        aaaa aaaa aaaa
        .... .... ....
        .... .... ....
        """;

    /// <summary>A fringed skirt above bare knees.</summary>
    public const string Kilt = """
        tttt tttt tttt
        gttg gttg gttg
        ssss ssss ssss
        stts stts stts
        ssss ssss ssss
        tsst tsst tsst
        t..t t..t t..t
        .... .... ....
        aaaa aaaa aaaa
        tttt tttt tttt
        .... .... ....
        .... .... ....
        """;

    /// <summary>A gown with a border and runes.</summary>
    public const string Gown = """
        ssss ssss ssss
        stts ssss ssss
        stts ssss ssss
        sggs ssss ssss
        stts ssss ssss
        stts ssss ssss
        sggs ssss ssss
        stts ssss ssss
        ssss ssss ssss
        tttt tttt tttt
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings of smooth shells with a line of light.</summary>
    public const string Tights = """
        kkkk kkkk kkkk
        aaaa aaaa aaaa
        agga agga agga
        agga agga agga
        aaaa aaaa aaaa
        kkkk kkkk kkkk
        cccc cccc cccc
        aaaa aaaa aaaa
        agga agga agga
        aaaa aaaa aaaa
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings that show the night sky, with shells on the knees.</summary>
    public const string Stars = """
        tttt tttt tttt
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        aaaa tttt tttt
        agga nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        nnnn nnnn nnnn
        .... .... ....
        .... .... ....
        """;

    /// <summary>Leggings of fur above wrapped shins.</summary>
    public const string Pelt = """
        tttt tttt tttt
        ffff ffff ffff
        ffff ffff ffff
        ffff ffff ffff
        ffff ffff ffff
        faaf faaf faaf
        aaaa aaaa aaaa
        ttaa ttaa ttaa
        aatt aatt aatt
        ttaa ttaa ttaa
        .... .... ....
        .... .... ....
        """;

    /// <summary>Ragged leggings that end in points.</summary>
    public const string Rags = """
        bbbb bbbb bbbb
        aaaa aaaa aaaa
        abba abba abba
        aaaa aaaa aaaa
        abba abba abba
        abba abba abba
        aaaa aaaa aaaa
        abba abba abba
        baab baab baab
        b..b b..b b..b
        .... .... ....
        .... .... ....
        """;
}
