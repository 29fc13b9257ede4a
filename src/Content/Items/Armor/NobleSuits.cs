/*
 * Lists nine armour suits as data alone, each made by one ArmorDesign constructor call that takes
 * its name, numbers, part choices and two text pictures. All nine are constructed together when
 * the static field is initialized, so reading one suit brings the others into being as well. If a
 * constructor call threw, the type would fail to initialize, and each use of All would raise
 * TypeInitializationException instead of giving a shorter list. The array is then shared by its
 * readers for the life of the program, in the order written here.
 */
namespace Quorvanel.Content;

/// <summary>The suits of armour that cost the most.</summary>
internal static class NobleSuits
{
    /// <summary>
    /// Arguments are matched by position, so their order is the only thing that tells them apart:
    /// exchanging two of the four numbers, or the 8-row picture with the 12-row one, still compiles
    /// and gives a different suit. Some blocks are repeated by hand. The last block of the second
    /// picture is the same in Avatar and Phoenix, and again in Neptune and Zanite, so an edit to
    /// one leaves its twin as it was. Not every block is mirrored: Saturn's ring climbs from
    /// "TTnBBnnn" in row 8 to "nnnCCnTT" in row 4, and copying one half onto the other would break
    /// it.
    /// </summary>
    public static readonly ArmorDesign[] All =
    [
        // Scales and fins, a crown of coral and a trident.
        new("Neptune", new(0x2FA6B8, 0xF2C94A, 0xFF8A7A, 0x1B5A8A), ArmorArms.Feathers, ArmorLegs.Scales, ArmorBoots.Winged,
            """
            T.TTTT.T T.T.acac acaGGaca acaGGaca
            TaTWWTaT TaTacaca cacGGcac cacGGcac
            TTTTTTTT TTTTTTTT TTTGGTTT acaGGaca
            a......a acaGacac acaGGaca cacGGcac
            Ga....aG caGGGaca cacGGcac acaGGaca
            Ga....aG aGGGGGac acaGGaca cacGGcac
            .a....a. ca.GGaca cacGGcac acaccaca
            ........ ....bbbb bbbbbbbb TaTTTTaT
            """,
            """
            WT....TW wwtt ttt..ttt
            acWTTWca aaaa aaaTTaaa
            cTaTTaTc ccaa aAaTTaAa
            aTcTTcTa aaaa aAabbaAa
            cTTTTTTc ccaa aaaTTaaa
            acaTTaca aabb baaTTaab
            cacTTcac ccbb baabbaab
            acaTTaca aass sbaTTabs
            cacaacac ccss ssbbbbss
            SSTWWTSS sstt tttttttt
            acaccaca aaaa aaaaaaaa
            .a.aa.a. ..aa a......a
            """),

        // A hood over a gas mask, and a coat with straps.
        new("Stalker", new(0x59624A, 0x9A7A48, 0xB8F04A, 0x2E3328), ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced,
            """
            aAAAAAAa AAaaaaaa aaabbaaa aaabbaaa
            AAAAAAAA AAaaabaa aaabbaaa aaabbaaa
            AkkkkkkA Aaaaabaa aaabbaaa aaabbaaa
            AGGkkGGA Akkkkkkk kkkTTkkk aaabbaaa
            AGGkkGGA Aaaaabaa aaabbaaa aaabbaaa
            AkkkkkkA Aaaaabaa aaabbaaa aaabbaaa
            ATkKKkTA TTaabaaa aaabbaaa AAAAAAAA
            aTTKKTTa TTSSSSSS SSSSSSSS AAAAAAAA
            """,
            """
            SSSSSSSS ssaa aka..aka
            SSSSSSSS ssaa akaaaaka
            aTSSSSaa aaaa aBBBBBBa
            aaTabGGa aaaa aBTTTTBa
            aaaTbKKa aaaa aBBBBBBa
            aaabTaaa aaaa aBBBBBBa
            aBBbaTaa aaaa aBTBBTBa
            aBBbaaTa aaaa aBBBBBBa
            aaabbaaa aaaa aaaaaaaa
            KKKTTKKK kkkk kkkkkkkk
            aaabbaaa aaaa aaaaaaaa
            aab..baa aa.. ........
            """),

        // White shells with lines of light around an orb.
        new("Avatar", new(0xEEF2F6, 0xE8C050, 0x3FD0FF, 0x3A5A9A), ArmorArms.Circuit, ArmorLegs.Tights, ArmorBoots.Winged,
            """
            aagTTgaa aaaaaaTT TaaggaaT TaaggaaT
            aaTGGTaa aggggTTT TTaggaTT TaaggaaT
            AATGGTAA AAAATTTa aaaggaaa aaaggaaa
            g..TT..g gaaTGTaa aaaggaaa aagTTgaa
            a......a aaaTTaaa aaggggaa aagTTgaa
            Ag....gA Agaaaaga agaaaaga aaaggaaa
            AA....AA AAgggg.a gaaaaaag aaaggaaa
            ........ ........ ........ aagTTgaa
            """,
            """
            TT....TT ttaa aaa..aaa
            AATssTAA AATT TGaaaaGT
            gAATTAAg ggtt TTGaaGTT
            agTGGTga aatt TTTaaTTT
            aaTGGTaa aagg GTTaaTTG
            aAgTTgAa aaaa aGTaaTGa
            sAaggaAs ssaa aaGaaGaa
            ssaggass ssaa aaaaaaaa
            saaggaas ssbb bbbbbbbb
            TTTGGTTT tttt tttttttt
            aAsggsAa aaaa aaaaaaaa
            .A.gg.A. ..aa a.a..a.a
            """),

        // Violet crystals that grow out of dark steel.
        new("Zanite", new(0x8C5FE0, 0xD8C8FF, 0x55F0D0, 0x3A3A58), ArmorArms.Spiked, ArmorLegs.Tassets, ArmorBoots.Jewelled,
            """
            TssTTssT TssTssCs sTsCCsTs TAsCCsAT
            AsACCAsA AssAsCAs sAsAAsAs AssAAssA
            AAAAAAAA AAsAAAAs AAAAAAAA ssCssCss
            s..AA..s ssssssss ssssssss sAATTAAs
            s......s sCAssGss sCsGGsCs sAATTAAs
            As....sA AAAsssCs sAsAAsAs ssCssCss
            CAs..sAC CAssssAA AAsAAsAA AssAAssA
            .A....A. .A..ssss ssssssss TAsTTsAT
            """,
            """
            TA....AT tttt ttt..ttt
            AAsCCsAA aaaa aaaTTaaa
            sAsAAsAs ssaa aAaTTaAa
            ssCTTCss ssaa aAabbaAa
            sCAGGACs ssaa aaaTTaaa
            sAAGGAAs ssbb baaTTaab
            ssAAAAss ssbb baabbaab
            CssAAssC ccss sbaTTabs
            AssssssA aass ssbbbbss
            TTTGGTTT tttt tttttttt
            sAsAAsAs ssaa aaaaaaaa
            .A.CC.A. ..aa a......a
            """),

        // A shroud with ribs, and a mask in which two lights burn.
        new("Phantom", new(0x2C3350, 0xB8C8E0, 0x62F0FF, 0x161A2C), ArmorArms.Tatters, ArmorLegs.Rags, ArmorBoots.Clawed,
            """
            aAAAAAAa AAaaaaaa aaaAAaaa aaaAAaaa
            AAAAAAAA AAaabaaa aaaAAaaa aaaAAaaa
            AttttttA Aaaabaaa aaaAAaaa aaaAAaaa
            AggttggA Aaaabaga agaAAaga aaaAAaaa
            AttkkttA Aaabaaaa aaaAAaaa aaaAAaaa
            AkttttkA Aaabagaa aagaagaa aaAAAAaa
            AktkktkA Aabaaaaa abaaaaba aAAAAAAa
            aAkkkkAa AA.AA.AA A.AAAA.A AAAAAAAA
            """,
            """
            AAA..AAA AAAA AAAAAAAA
            AAATTAAA aaaa aAAAAAAa
            aTTTTTTa aaaa aaAAAAaa
            akkGGkka aaaa aaaAAaaa
            aTTGGTTa aaaa abaaaaba
            akkTTkka aaaa abaaaaba
            aaTTTTaa aaaa ababbaba
            aakTTkaa aaaa aaabbaaa
            abkkkkba aaaa ababbaba
            TKTGGTKT ttaa ababbaba
            ababbaba aabb b.abba.b
            b.b..b.b bb.. ..b..b..
            """),

        // A horned dragon helm, and scales around a ruby.
        new("Legend", new(0xB8282F, 0xF2C53C, 0x4FE0A0, 0x3A1418), ArmorArms.Pauldron, ArmorLegs.Tassets, ArmorBoots.Jewelled,
            """
            WaaTTaaW WWaaaWWW WacTTcaW WacTTcaW
            WTTGGTTW WWWWWWaa acaTTaca WcaGGacW
            TAATTAAT TTWWaaaa cacTTcac WacTTcaW
            a..TT..a aTaacaca acaTTaca WcaGGacW
            T......T TaTcacac cacTTcac WacTTcaW
            TA....AT TAaTcaca acaTTaca WcaGGacW
            ATT..TTA ATAaTTTT TTTTTTTT WacTTcaW
            .TW..WT. .TW..bbb bbbbbbbb WaTTTTaW
            """,
            """
            TT....TT TTTT TTTTTTTT
            ATTTTTTA AASS SSSSSSSS
            TAcTTcAT TTSS SSSSSSSS
            aTTGGTTa aass sSSSSSSs
            cTGGGGTc ccss sSSTTSSs
            acTGGTca aass sSTGGTSs
            cacTTcac ccss sSSTTSSs
            acaccaca aass sSSSSSSs
            cacaacac ccss sSSSSSSs
            TTTGGTTT ttss sSSSSSSs
            TaTssTaT ttss sSSSSSSs
            T.TssT.T tttt tTTTTTTt
            """),

        // A beak between plumes of fire, and wings across the chest.
        new("Phoenix", new(0xE8482A, 0xFFA62E, 0xFFE866, 0x8A1A20), ArmorArms.Feathers, ArmorLegs.Scales, ArmorBoots.Winged,
            """
            GTATTATG aaTTGGTG GaTGGTaG GaTGGTaG
            TAkGGkAT aTTGGTGa TaTGGTaT TaTGGTaT
            AAAGGAAA AATTTGTa aaATTAaa aaTGGTaa
            a..GG..a aaAATTGG GaATTAaG aaATTAaa
            T......T TaaAATTa TaaAAaaT aaATTAaa
            Ta....aT TaaaAATG GTaAAaTG aaATTAaa
            GT....TG GTa.aAAT TAattaAT TaATTAaT
            .G....G. .G...ttt ttt..ttt GTAGGATG
            """,
            """
            GT....TG ggaa aaa..aaa
            TGaTTaGT TTTT TGaaaaGT
            ATGGGGTA AATT TTGaaGTT
            GATWWTAG GGTT TTTaaTTT
            TGAGGAGT TTGG GTTaaTTG
            aTAGGATa aaaa aGTaaTGa
            aaTTTTaa aaaa aaGaaGaa
            aaaTTaaa aaaa aaaaaaaa
            saTGGTas ssbb bbbbbbbb
            TTTGGTTT tttt tttttttt
            atGttGta aaaa aaaaaaaa
            .t.GG.t. ..aa a.a..a.a
            """),

        // The head and pelt of a wolf, and a necklace of claws.
        new("WildPower", new(0x7A4A2A, 0xD8A84A, 0x58E060, 0x9AA0A8), ArmorArms.Fur, ArmorLegs.Pelt, ArmorBoots.Furred,
            """
            FFffffFF fFFffFFf FFffffFF ffffffff
            FgkFFkgF ffFffFkf fFffffFf FFffffFF
            FFFKKFFF FFFfffff ffffffff FKffffKF
            fWFWWFWf Wfffffff fffFFfff FFffffFF
            f......f .fffFFff ffFFFFff ffffffff
            F......F .FfFFFff ffFFFFff fffFFfff
            F......F .FFFFfff fFFFFFFf ffFFFFff
            W......W .WF.FFFF FFFFFFFF ffFFFFff
            """,
            """
            FFF..FFF FFFF FFFFFFFF
            FFFttFFF FFFF FFFFFFFF
            FWfWWfWF ffff fFFFFFFf
            ftWGGWtf ffff fFFFFFFf
            aatWWtaa aaff fFFFFFFf
            aaaaaaaa aaaa aFFFFFFa
            TaaaaaaT ttaa afFFFFfa
            aTabbaTa aaaa aaFFFFaa
            aaabbaaa aaaa aafFFfaa
            TTTGGTTT tttt tttFFttt
            FfFWWFfF ffaa aaaffaaa
            f.f..f.f ff.. ...ff...
            """),

        // A banded planet with its ring, for the head and on the chest.
        new("Saturn", new(0xE0B878, 0xFFF0C8, 0xFF9A3C, 0x3A2A70), ArmorArms.Night, ArmorLegs.Stars, ArmorBoots.Thrusters,
            """
            cccccccc cccccccc cccccccc cccccccc
            aaaaaaaa aaaaaaaa aaaaaaaa caaaaaac
            TTTTTTTT TTTTTTTT TTTTTTTT cabbbbac
            GGGGGGGG GGGGGGGG GGGGGGGG cabggbac
            b......b bbbbbbbb bbbbbbbb cabggbac
            a......a aaaagaaa aaaaaaaa cabbbbac
            cc....cc cccggccc cccccccc caaaaaac
            bbbbbbbb bbbbbbbb bbbbbbbb cccccccc
            """,
            """
            TT....TT ttaa aaa..aaa
            GTTTTTTG ggaa aKKaaKKa
            nnnnnnnn nnaa aCCkkCCa
            nnnCCnTT nnaa aCCkkCCa
            nnAAATTn nnaa aTTkkTTa
            nnATTAnn nnaa aCCkkCCa
            nTTGGGnn nnaa aCCkkCCa
            TTnBBnnn ttaa aKKkkKKa
            nnnnnnnn nnaa aGGkkGGa
            TTTGGTTT tttt tttttttt
            AnAnnAnA aaaa aaaaaaaa
            A.A..A.A aa.. ........
            """),
    ];
}
