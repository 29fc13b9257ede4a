/*
 * Holds nine armour suits as plain data: each entry passes a name, four numbers, a choice of arms,
 * legs and boots, and two pictures typed as text to the ArmorDesign constructor. No method here
 * reads or checks any of it, so a letter means only what the reader of the design makes of it. The
 * static initializer builds the whole list once, no later than the first read of All, and every
 * reader then shares the same array and the same designs. Adding a suit means adding an entry to
 * the list, with both pictures in the same shape as their neighbours.
 */
namespace Quorvanel.Content;

/// <summary>The suits of armour of the middle price.</summary>
internal static class FineSuits
{
    /// <summary>
    /// The first picture has 8 rows of four blocks, each 8 letters wide; the second has 12 rows of
    /// blocks 8, 4 and 8 wide. A space only parts two blocks, so an empty cell is typed as a dot,
    /// and even a blank row keeps its full width, as in Galaxy's last row. Position carries the
    /// drawing: Galaxy's comet moves left as it falls, from "nnnnnnAn" in row 3 to "nnGnnnnn" in
    /// row 8, so a dropped letter or row would shift the rest. Case counts too, since "a" and "A"
    /// stand side by side as different cells.
    /// </summary>
    public static readonly ArmorDesign[] All =
    [
        // Black glass in shards, split by glowing cracks.
        new("Obsidian", new(0x3A2F55, 0x7A5CC0, 0xFF7A2E, 0x1C1730), ArmorArms.Spiked, ArmorLegs.Tights, ArmorBoots.Clawed,
            """
            TaagaaaT TAaagaaT TaaggaaT TAaggaAT
            AAagaaAA aAAagaAA AAgaagAA AAgaagAA
            aAAggAAa aaAggaAa agaAAaga aagAAgaa
            b......b bagaagab gaAAAAag agATTAga
            a......a AgaaAAga agATTAga gaATTAag
            Aag..gaA AAaaTAag aagAAgaa agaAAaga
            AAa..aAA aAAbbAAa bbaggabb AAgaagAA
            .Aa..aA. .A..bb.A .A....A. TAaggaAT
            """,
            """
            TA....AT tttt ttt..ttt
            AAAgaAAA aaaa aaaTTaaa
            aAAgaTAa aaaa aAaTTaAa
            aaggaAAa aaaa aAabbaAa
            agaAggaa aaaa aaaTTaaa
            AgAATagA aabb baaTTaab
            AgaAAagA aabb baabbaab
            aggaagga aass sbaTTabs
            baaggaab bbss ssbbbbss
            TTTGGTTT tttt tttttttt
            aAabbaAa aaaa aaaaaaaa
            .A....A. ..aa a......a
            """),

        // Pink plates that hover around a core.
        new("Gravitite", new(0xE070C0, 0xFFD9F2, 0x6FF0E8, 0x5A2A70), ArmorArms.Circuit, ArmorLegs.Tights, ArmorBoots.Thrusters,
            """
            ssssssss ssssssss ssssssss AAssssAA
            sAAGGAAs sAAsAAAs sAAssAAs AAsTTsAA
            AAs..sAA AAssAAAs sAAssAAs sssTTsss
            s......s ssGGssss sssGGsss sTTGGTTs
            A......A AsGGsAAs sAAssAAs sTTGGTTs
            A......A AssssAAs sAAssAAs sssTTsss
            s......s ssAA.sss ssssssss AAssssAA
            ........ ..AA.... ........ AAssssAA
            """,
            """
            AA....AA aaaa aaa..aaa
            AAssssAA aaaa aKKaaKKa
            sssTTsss ssaa aCCkkCCa
            AsTGGTsA aaaa aCCkkCCa
            AsTGGTsA aaaa aTTkkTTa
            sssTTsss ssaa aCCkkCCa
            AAssssAA aaaa aCCkkCCa
            AAsAAsAA aaaa aKKkkKKa
            sssAAsss ssaa aGGkkGGa
            TGTssTGT tttt tttttttt
            AAsAAsAA aaaa aaaaaaaa
            AA....AA aa.. ........
            """),

        // A hood with a third eye, and a robe with runes.
        new("Mystery", new(0x6A4FB0, 0xE8C860, 0x5FF0C0, 0x33266A), ArmorArms.Robe, ArmorLegs.Gown, ArmorBoots.Soft,
            """
            ssSTTSss SSssssss ssssssss ssssssss
            sSTGGTSs SSssgsss sssSSsss ssssssss
            SSSTTSSS STsgsgss sssSSsss ssssssss
            S......S STssgsss sssSSsss sssSSsss
            S......S STssssss sssSSsss sssSSsss
            SkkkkkkS STssssss sssSSsss ssSSSSss
            SkkkkkkS STssssss sssTTsss sSSSSSSs
            sSkkkkSs sSSSSSSS SSSGGSSS SSSSSSSS
            """,
            """
            SSS..SSS SSTT TTTTTTTT
            TSSSSSST TTSS SSSSSSSS
            sTSTTSTs ssss SSSSSSSS
            ssTGGTss ssss sSSSSSSs
            sgattags ssss sSSTTSSs
            ssattass ssss sSTGGTSs
            sgattags ssss sSSTTSSs
            ssattass ssss sSSSSSSs
            TTTGGTTT ttss sSSSSSSs
            ssattass ssss sSSSSSSs
            sgattags ssss sSSSSSSs
            ssattass sstt tTTTTTTt
            """),

        // A bronze helm with cheek guards and a red crest.
        new("Brave", new(0xCE8F44, 0xF3D898, 0xD8343F, 0xA82A30), ArmorArms.Bands, ArmorLegs.Kilt, ArmorBoots.Sandals,
            """
            aaaGGaaa aaaaaaaa aaaGGaaa aatGGtaa
            aaaGGaaa acccccaa aaaGGaaa aatGGtaa
            TTTTTTTT TTTTTTTT TTTGGTTT aatGGtaa
            a..aa..a aaaaaaaa aaaGGaaa aatGGtaa
            aa.aa.aa aaa.aaaa aaaGGaaa aatGGtaa
            AA....AA AAa.aaaa aaaGGaaa aatGGtaa
            AA....AA AAa..bbb bbbGGbbb aatGGtaa
            AT....TA TA...TTT TTT..TTT aatGGtaa
            """,
            """
            SS....SS SSTT TTTTTTTT
            GSSaaSSG GGSS SSSSSSSS
            aAAbbAAa aass SSSSSSSS
            aACbbCAa aass sSSSSSSs
            aAAbbAAa aass sSSTTSSs
            abbbbbba aass sSTGGTSs
            aaAbbAaa aass sSSTTSSs
            abbbbbba aass sSSSSSSs
            aaAbbAaa aass sSSSSSSs
            TTTTTTTT ttss sSSSSSSs
            ststtsts ssss sSSSSSSs
            s.s..s.s sstt tTTTTTTt
            """),

        // A great helm with a cross, and a white tabard with a sun.
        new("Paladin", new(0xD5DCE4, 0xE8B83A, 0x4F9BE8, 0x2F5FB8), ArmorArms.Pauldron, ArmorLegs.Greaves, ArmorBoots.Sabatons,
            """
            aaaTTaaa aaaaaaaa aaaSSaaa tttttttt
            aaaTTaaa aaaaaaaa aaaSSaaa taaaaaat
            TTTTTTTT TTTTTTTT TTTSSTTT taaSSaat
            kkkTTkkk kaaaaaaa aaaSSaaa taaSSaat
            aaaTTaaa aaaaaaaa aaassaaa taaSSaat
            akaTTaka aakakaaa aaaaaaaa taaSSaat
            akaTTaka aaaaaaaa aaaaaaaa taaaaaat
            baaTTaab bbbbbbbb bbbbbbbb tttttttt
            """,
            """
            aa....aa aatt TTTTTTTT
            aswwwwsa aass SSSSSSSS
            aswTTwsa aass SSSSSSSS
            asTTTTsa aass sSSSSSSs
            aTTGGTTa aass sSSTTSSs
            asTTTTsa aass sSTGGTSs
            mswTTwsm mmss sSSTTSSs
            mswwwwsm mmss sSSSSSSs
            mswwwwsm mmss sSSSSSSs
            SSSTTSSS ssss sSSSSSSs
            mswwwwsm mmss sSSSSSSs
            .ssssss. ..tt tTTTTTTt
            """),

        // A sheet with a friendly spook on it, hung with chains.
        new("GhostFace", new(0xE9F0F4, 0x8795A6, 0x9FE8FF, 0xB8C8D8), ArmorArms.Tatters, ArmorLegs.Rags, ArmorBoots.Soft,
            """
            aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
            aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
            akkaakka aaaaaaaa aaaaaaaa aaaaaaaa
            akgaagka aaaaaaaa aaaaaaaa aaaCCaaa
            aaaaaaaa aaasaaaa asaaaasa aaaCCaaa
            saskksas aaasaasa asaaaasa aaaaaaaa
            aaakkaaa aaasaasa asassasa aaaaaaaa
            A.AAAA.A A.AA.AA. A.AAAA.A aaaaaaaa
            """,
            """
            TaaaaaaT TTAA AAAAAAAA
            aKaaaaKa aaaa aAAAAAAa
            aaTaaTaa aaaa aaAAAAaa
            aaaKKaaa aaaa aaaAAaaa
            aaaTTaaa aaaa abaaaaba
            aaTGGTaa aaaa abaaaaba
            aaTTTTaa aaaa ababbaba
            asaaaasa aaaa aaabbaaa
            asaaaasa aaaa ababbaba
            asassasa aaaa ababbaba
            asassasa aabb b.abba.b
            a.aaaa.a aa.. ..b..b..
            """),

        // A headdress of feathers and a collar of jade.
        new("Maya", new(0x3FB889, 0xF0C040, 0xE0483A, 0xF0E4C4), ArmorArms.Bands, ArmorLegs.Kilt, ArmorBoots.Sandals,
            """
            AGATTAGA AGATAGAT AGATTAGA AGATTAGA
            AGATTAGA AGATAGAT AGATTAGA ........
            TTTGGTTT TTTTTTTT TTTTTTTT T......T
            t......t t.AAtata atattata A......A
            A......A A.ATagag agaggaga G......G
            T......T T.AAagag agaggaga A......A
            A......A A...a.a. a.a..a.a ........
            ........ ........ ........ AGATTAGA
            """,
            """
            TA....AT ttaa aaa..aaa
            TAATTAAT TTTT TGaaaaGT
            GTAAAATG GGTT TTGaaGTT
            .GTTTTG. ..tt TTTaaTTT
            ..GAAG.. ..gg GTTaaTTG
            ...TT... ..aa aGTaaTGa
            ........ ..aa aaGaaGaa
            ........ ..aa aaaaaaaa
            TTTTTTTT ttbb bbbbbbbb
            AtAGGAtA aatt tttttttt
            stsggsts ssaa aaaaaaaa
            .tsggst. ..aa a.a..a.a
            """),

        // A dome full of stars, with a comet across the chest.
        new("Galaxy", new(0x8A4FD8, 0xC8D4F0, 0x5FE8FF, 0x1A1A58), ArmorArms.Night, ArmorLegs.Stars, ArmorBoots.Thrusters,
            """
            nnnnnnnn nnnnnnnn nnnnnnnn nnnnnnnn
            nnnnnnnn nnnnnGnn nnnnnnnn nnAAAAnn
            TTTTTTTT Tnnnnnnn nnAAAAnn nAnnnnAn
            T......T TnnTTnnn nAnnnnAn nAnGGnAn
            T......T TnTAGTnn nAnGGnAn nAnGnnAn
            T......T TnTAATnn nnAAAAnn nAnnAAnn
            TTTTTTTT TnnTTnnn nnnnnnnn nnAnnnnn
            nnnGGnnn nnnnnnnn TTTTTTTT nnnAAnnn
            """,
            """
            TT....TT ttaa aaa..aaa
            nTTTTTTn nnaa aKKaaKKa
            nnnnnnAn nnaa aCCkkCCa
            nnnnnAAn nnaa aCCkkCCa
            nnnnAAnn nnaa aTTkkTTa
            nnGGAnnn nnaa aCCkkCCa
            nGWGnnnn nnaa aCCkkCCa
            nnGnnnnn nnaa aKKkkKKa
            nnnnnnnn nnaa aGGkkGGa
            TTTGGTTT tttt tttttttt
            nnnnnnnn nnaa aaaaaaaa
            ........ .... ........
            """),

        // A crash helmet with flames, and a zipped jacket.
        new("RoadRider", new(0x30343E, 0xF07A28, 0x58B8E8, 0xD03A30), ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced,
            """
            aawSSwaa aaaaaaaa aawSSwaa aawSSwaa
            aawSSwaa aaaatass aawSSwaa aawSSwaa
            KKKKKKKK KKatttsa aawSSwaa aawSSwaa
            GGGGGGGG GKttssaa aawSSwaa aawSSwaa
            GGGGGGGG GKatttts aawSSwaa aawSSwaa
            KKKKKKKK KKttssaa aawwwwaa aawSSwaa
            AAAkkAAA Aaattsss aaaaaaaa aawSSwaa
            AAAkkAAA Aaaaaaaa kkkkkkkk aawSSwaa
            """,
            """
            CC....CC ccaa ata..ata
            aCCwwCCa aaaa ataaaata
            aaCwwCaa aaaa aataataa
            aaawwaaa aaaa aaattaaa
            twawwawt ttaa aaattaaa
            aaawwaaa aaaa aataataa
            saawwaas ssaa ataaaata
            tsawwast ttaa aaaaaaaa
            ttswwstt ttaa aaaaaaaa
            KKKWWKKK kkkk kkkkkkkk
            aaawwaaa aaaa aaaaaaaa
            ........ .... ........
            """),
    ];
}
