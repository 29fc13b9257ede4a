namespace Quorvanel.Content;

/// <summary>
/// Chestplates that several suits of armour share, each in its own colours. The letters are those of
/// <see cref="ArmorDesign"/>.
/// </summary>
internal static class ArmorChests
{
    /// <summary>A smooth breastplate with a gem, above a belt.</summary>
    public const string Cuirass = """
        aa....aa aaaa aaa..aaa
        aaa..aaa aaaa aaaaaaaa
        AAAAAAAA aaaa aaaaaaaa
        AAAGGAAA aaaa aaaaaaaa
        AAAGGAAA aaaa aaaaaaaa
        AAAAAAAA aaaa aaaaaaaa
        aaaaaaaa aaaa aaaaaaaa
        bbbbbbbb bbbb bbbbbbbb
        bbbbbbbb bbbb bbbbbbbb
        TTTTTTTT tttt tttttttt
        aaaaaaaa aaaa aaaaaaaa
        aaa..aaa aaaa aaaaaaaa
        """;

    /// <summary>A shirt of rings with a belt.</summary>
    public const string Hauberk = """
        mm....mm mmmm mmm..mmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        SSSGGSSS ssss ssssssss
        mmmmmmmm mmmm mmmmmmmm
        mmmmmmmm mmmm mmmmmmmm
        mmm..mmm mmmm mmmmmmmm
        """;

    /// <summary>A tabard over plates: a broad stripe of cloth with a sign on it.</summary>
    public const string Tabard = """
        aa....aa aaaa aaa..aaa
        aassssaa aaaa aassssaa
        aassssaa aaaa aassssaa
        aasTTsaa aaaa aassssaa
        aTTTTTTa aaaa aassssaa
        aasTTsaa aaaa aassssaa
        aasTTsaa aaaa aassssaa
        aassssaa aaaa aassssaa
        TTTTTTTT tttt tttttttt
        aassssaa aaaa aassssaa
        aassssaa aaaa aassssaa
        ..ssss.. .... ..ssss..
        """;

    /// <summary>A jacket that closes in the middle.</summary>
    public const string Jacket = """
        aa....aa aaaa aaa..aaa
        aaa..aaa aaaa aaaaaaaa
        aaattaaa aaaa aaaaaaaa
        aaattaaa aaaa aaaaaaaa
        abbttbba aaaa aaaaaaaa
        abbttbba aaaa aaaaaaaa
        aaattaaa aaaa aaaaaaaa
        aaattaaa aaaa aaaaaaaa
        aaattaaa aaaa aaaaaaaa
        KKKTTKKK kkkk kkkkkkkk
        aaaaaaaa aaaa aaaaaaaa
        ........ .... ........
        """;

    /// <summary>A wide robe with a border down the front.</summary>
    public const string Robe = """
        ss....ss ssss sss..sss
        sst..tss ssss ssssssss
        ssttttss ssss ssssssss
        sssttsss ssss ssssssss
        sssttsss ssss ssssssss
        sssttsss ssss ssssssss
        sssttsss ssss ssssssss
        TTTGGTTT tttt tttttttt
        sssttsss ssss ssssssss
        sssttsss ssss ssssssss
        sssttsss ssss ssssssss
        tttttttt tttt tttttttt
        """;

    /// <summary>A wide collar and a belt on bare skin.</summary>
    public const string Collar = """
        TT....TT tttt ttt..ttt
        TTTTTTTT tttt tttttttt
        AAAAAAAA aaaa aaaaaaaa
        .AAGGAA. .... .aaaaaa.
        ..AAAA.. .... ..aaaa..
        ........ .... ........
        ........ .... ........
        ........ .... ........
        TTTTTTTT tttt tttttttt
        ssssssss ssss ssssssss
        ssssssss ssss ssssssss
        .ssssss. .... .ssssss.
        """;

    /// <summary>A chestplate of rock slabs or crystal shards.</summary>
    public const string Slabs = """
        rr....rr rrrr rrr..rrr
        RRRrrRRR rrrr rrrrrrrr
        RRRrrRRR rrrr rrrrrrrr
        RRRrrRRR rrrr rrrrrrrr
        rrrrrrrr rrrr rrrrrrrr
        rRRRRRRr rrrr rrrrrrrr
        rRRRRRRr rrrr rrrrrrrr
        rrrrrrrr rrrr rrrrrrrr
        tttttttt tttt tttttttt
        rrrrrrrr rrrr rrrrrrrr
        rrrrrrrr rrrr rrrrrrrr
        rrr..rrr rrrr rrrrrrrr
        """;

    /// <summary>A pelt with a strap across it.</summary>
    public const string Pelt = """
        ff....ff ffff fff..fff
        ffffffff ffff ffffffff
        Tfffffff ffff ffffffff
        TTffffff ffff ffffffff
        fTTfffff ffff ffffffff
        ffTTffff ffff ffffffff
        aaaTTaaa aaaa aaaaaaaa
        aaaaTTaa aaaa aaaaaaaa
        aaaaaTTa aaaa aaaaaaaa
        TTTGGTTT tttt tttttttt
        ffffffff ffff ffffffff
        f.f..f.f f.f. f.f..f.f
        """;

    /// <summary>A shirt that shows the night sky, below a shell with a light.</summary>
    public const string Night = """
        aa....aa aaaa aaa..aaa
        AAAAAAAA aaaa aaaaaaaa
        AAAGGAAA aaaa aaaaaaaa
        AAAGGAAA aaaa aaaaaaaa
        aaaaaaaa aaaa aaaaaaaa
        nnnnnnnn nnnn nnnnnnnn
        nnnnnnnn nnnn nnnnnnnn
        nnnnnnnn nnnn nnnnnnnn
        nnnnnnnn nnnn nnnnnnnn
        TTTTTTTT tttt tttttttt
        nnnnnnnn nnnn nnnnnnnn
        nnn..nnn nnnn nnnnnnnn
        """;
}
