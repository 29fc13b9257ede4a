/*
 * Keeps nine armour suits as a fixed table, with the look of each one written out as letters in
 * the source, so a change of looks is an edit of text and not of logic. Each entry goes through
 * the ArmorDesign constructor once, when the static field is initialized, and the results stay in
 * one array that its readers share. The field is readonly, which stops All from being pointed at
 * another array but does not stop code from replacing an element, and such a change would be seen
 * by every later reader.
 */
namespace Quorvanel.Content;

/// <summary>The suits of armour of everyday materials.</summary>
internal static class PlainSuits
{
    /// <summary>
    /// Raw strings drop the indentation of their closing quotes from each row, so a row indented
    /// less than those quotes does not compile, and the last line break is not part of the text.
    /// With one-character line breaks the first picture holds 8 x 35 + 7 = 287 characters and the
    /// second 12 x 22 + 11 = 275; the breaks follow the line endings of the source, so
    /// two-character ones make both longer. Rows must stay in step: Chainmail's strap moves one
    /// column right per row, from "Smm..mmm" through the "G" in row 5 to "mmmmmmmS" in row 8.
    /// </summary>
    public static readonly ArmorDesign[] All =
    [
        // A stitched cap with ear flaps, and a laced jerkin.
        new("Leather", new(0x9A6438, 0xD9B277, 0xC9C9C9, 0x6B4426), ArmorArms.Sleeve, ArmorLegs.Breeches, ArmorBoots.Soft,
            """
            aaabbaaa aaabaaaa aaabbaaa aaabbaaa
            aaabbaaa aaabaaaa aaabbaaa aaabbaaa
            TTTTTTTT TTTTTTTT TTTTTTTT aaabbaaa
            b......b baaaaaaa aaaaaaaa bbbttbbb
            b......b bacaaaaa aaaaaaaa aaabbaaa
            ........ .aaa.bbb bbbbbbbb aaabbaaa
            ........ .bb..... ........ aaabbaaa
            ........ ..t..... ........ aaabbaaa
            """,
            """
            aa....aa aaaa ata..ata
            aab..baa aaaa ataaaata
            aaattaaa aaaa aataataa
            aaabbaaa aaaa aaattaaa
            aaattaaa aaaa aaattaaa
            aaabbaaa aaaa aataataa
            aaattaaa aaaa ataaaata
            aaaaaaaa aaaa aaaaaaaa
            aaaaaaaa aaaa aaaaaaaa
            SSSGGSSS sskk kkkkkkkk
            aaabbaaa aaaa aaaaaaaa
            bbb..bbb bb.. ........
            """),

        // A coif of rings under a band, and a long shirt.
        new("Chainmail", new(0x8E98A5, 0x5E6773, 0xE3B23C, 0x8A5A34), ArmorArms.Mail, ArmorLegs.Chausses, ArmorBoots.Soft,
            """
            mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
            mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
            AAAAAAAA AAAAAAAA AAAAAAAA mmmmmmmm
            m......m mmmmmmmm mmmmmmmm mmmmmmmm
            m......m mmmmmmmm mmmmmmmm mmmmmmmm
            m......m mmmmmmmm mmmmmmmm mmmmmmmm
            mm....mm mmmmmmmm mmmmmmmm mmmmmmmm
            mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
            """,
            """
            Smm..mmm ssmm mmm..mmm
            mSmmmmmm mmmm mmmmmmmm
            mmSmmmmm mmmm mmmmmmmm
            mmmSmmmm mmmm mmmmmmmm
            mmmmGmmm mmmm mmmmmmmm
            mmmmmSmm mmmm mmmmmmmm
            mmmmmmSm mmmm mmmmmmmm
            mmmmmmmS mmmm mmmmmmmm
            mmmmmmmm mmmm mmmmmmmm
            SSSGGSSS ssss ssssssss
            mmmmmmmm mmmm mmmmmmmm
            mmm..mmm mmmm mmmmmmmm
            """),

        // A round helm with a nose guard, and a ridged breastplate.
        new("Iron", new(0xC3CAD2, 0x7D8794, 0xE8ECF0, 0x4A5462), ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Sabatons,
            """
            aaaTTaaa aaaaaaaa aaaTTaaa aaaTTaaa
            aaaTTaaa aaaaaaaa aaaTTaaa aaaTTaaa
            TTTTTTTT TTTTTTTT TTTTTTTT aaaTTaaa
            a..TT..a aaaaaaaa aaaaaaaa aaaTTaaa
            a..TT..a aacaaaaa aaaaaaaa aaaTTaaa
            a......a aaaaaaaa aaaaaaaa aaaTTaaa
            aa....aa aa..bbbb bbbbbbbb aaaTTaaa
            ........ ........ ........ aaaTTaaa
            """,
            """
            aat..taa aaaa aaa..aaa
            aaattaaa aaaa aaaaaaaa
            aaaCCaaa aaaa aaaaaaaa
            aaaCCaaa aaaa aaabbaaa
            aaaCCaaa aaaa aaabbaaa
            aaaCCaaa aaaa aaabbaaa
            baaaaaab bbaa aaabbaaa
            bbbbbbbb bbaa aaaaaaaa
            aaaaaaaa aabb bbbbbbbb
            TTTTTTTT tttt tttttttt
            aaabbaaa aaaa aaaaaaaa
            ........ .... ........
            """),

        // Boulders with moss in their cracks.
        new("Stone", new(0x8B8F96, 0x6E9A48, 0xC9D2A0, 0x5A4632), ArmorArms.Boulder, ArmorLegs.Slabs, ArmorBoots.Clogs,
            """
            RRTTrRRr rRRTTRRr rRRrrRRr rRRrTTRr
            RRRTRRRR RRRRTRRR RRRbbRRR RRRbTRRR
            bRRRRRRb bRRbbRRb bRbrrbRb RRbrrbRR
            r......r rrbrrbrr rbRRRRbr rbRRRRbr
            R......R RRrRRrrR RrRRRRrR TbRRRRbr
            RR....RR RRbRRbRR RRbrrbRR TTbRRbRR
            rR....Rr rr.rrrRR rrrrrrrr RRTbbRRR
            ........ ........ ........ RRTTrRRr
            """,
            """
            rr....rr rrrr rrr..rrr
            RRRbrRRr rrrr rRRrrRRr
            RRRbRRRR RRRR RRRrrRRR
            rRTbRRRr rrrr rRrbbrRr
            bbTtbbbb bbrr rrbrrbrr
            rrbRRRbr rrrr rbRRRRbr
            RRbRRRbR rrbb brRRRRrb
            RRrbbTtR rrrr rrrrrrrr
            bbbbbbbb bbbb bbbbbbbb
            SSSSSSSS sstt tttttttt
            rrbrrbrr rrrr r.rrrr.r
            r.r..r.r rr.. ........
            """),

        // A riveted bucket with a grille, and a boiler plate.
        new("Metal", new(0x6E7C8C, 0xC97B4A, 0xF4CE46, 0x2E3640), ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Thrusters,
            """
            aaaaaaaa aaaaaaaa aaaaaaaa taaaaaat
            tataatat tatatata tataatat aaaaaaaa
            AAAAAAAA AAAaaaaa aaaaaaaa aaBBBBaa
            b......b baTTTaaa akkkkkka aaBTTBaa
            AAAAAAAA AaTkTaaa aaaaaaaa aaBTTBaa
            AkAkkAkA AaTTTaaa akkkkkka aaBBBBaa
            AkAkkAkA Aaaaaaaa aaaaaaaa aaaaaaaa
            AAAAAAAA Abbbbbbb bbbbbbbb taaaaaat
            """,
            """
            ta....at ttaa aaa..aaa
            aaaaaaaa aaaa aKKaaKKa
            tAAAAAAt ttaa aCCkkCCa
            aATTTTAa aaaa aCCkkCCa
            aATGGTAa aaaa aTTkkTTa
            aATTTTAa aaaa aCCkkCCa
            tAAAAAAt ttaa aCCkkCCa
            aaaaaaaa aaaa aKKkkKKa
            kbkbbkbk kkaa aGGkkGGa
            TTTTTTTT tttt tttttttt
            aaaaaaaa aaaa aaaaaaaa
            ta....at tt.. ........
            """),

        // Cut facets, and a crystal above the brow.
        new("Diamond", new(0x4FD6DC, 0xDFFBFF, 0x2F7FE0, 0x1F6C86), ArmorArms.Pauldron, ArmorLegs.Scales, ArmorBoots.Sabatons,
            """
            acaTTaca acabacab acabbaca bacCCcab
            caTGGTac cabacaba cabaabac acaCCaca
            AAATTAAA AAAAAAAA AAAAAAAA cabTTbac
            b..AA..b bacCCaba acabbaca abaCCaba
            a......a acCTTCab cabaabac cabTTbac
            Ca....aC CabCCaba acabbaca acaCCaca
            aC....Ca aCabacab bbbbbbbb bacTTcab
            .a....a. .a..bbbb ........ acaCCaca
            """,
            """
            ct....tc cctt ttt..ttt
            acT..Tca aaaa aaaTTaaa
            caaTTaac ccaa aAaTTaAa
            aCCaaCCa aaaa aAabbaAa
            CTCGGCTC ccaa aaaTTaaa
            aCaGGaCa aabb baaTTaab
            bacaacab bbbb baabbaab
            abaccaba aass sbaTTabs
            babaabab bbss ssbbbbss
            TTTGGTTT tttt tttttttt
            acabbaca aaaa aaaaaaaa
            .a.aa.a. ..aa a......a
            """),

        // A crown with rubies, and a chain of office.
        new("Gold", new(0xF2BE35, 0xFFF0A8, 0xD8343F, 0x9A2A38), ArmorArms.Pauldron, ArmorLegs.Tassets, ArmorBoots.Jewelled,
            """
            A..AA..A A..AA..A A..AA..A ........
            AAAAAAAA AAAAAAAA AAAAAAAA .ssssss.
            AGAGGAGA AGAAAAGA AGAAAAGA .ssssss.
            TTTTTTTT TTTTTTTT TTTTTTTT .ssTTss.
            a......a aaaaaaaa aaaaaaaa .ssTTss.
            a......a aa.aaaaa aaaaaaaa .ssssss.
            ........ a....bbb bbbbbbbb .ssssss.
            ........ ........ ........ ........
            """,
            """
            aT....Ta aatt TTTTTTTT
            aaT..Taa aass SSSSSSSS
            acaTTaca aass SSSSSSSS
            acaGGaca aass sSSSSSSs
            aaaGGaaa aass sSSTTSSs
            baabbaab bbss sSTGGTSs
            acaccaca aass sSSTTSSs
            baabbaab bbss sSSSSSSs
            acaccaca aass sSSSSSSs
            SSSGGSSS ssss sSSSSSSs
            tataatat ttss sSSSSSSs
            a.a..a.a aatt tTTTTTTt
            """),

        // A camouflaged helmet with goggles, and a vest with pouches.
        new("Soldier", new(0x6B7F44, 0xC2B280, 0x7FD0E8, 0x3C4A2A), ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced,
            """
            aabtaaba abbaatab abtaatba aabbatta
            KGGKKGGK KKKKKKKK KKKKKKKK abbaatta
            KGGkkGGK aataabba taabbaat taaabaaa
            AAAAAAAA AAAAAAAA AAAAAAAA ttabbbaa
            ........ .k.AAAAA AAAAAAAA aaaabaat
            k......k k....... ........ abaaaatt
            k......k k....... ........ bbattaaa
            .kkkkkk. k....... ........ baataabb
            """,
            """
            as....sa aaaa aka..aka
            asaaaasa aaaa akaaaaka
            aSSSSSSa aaaa aBBBBBBa
            aSSSSTTa aaaa aBTTTTBa
            aSSSSSSa aaaa aBBBBBBa
            sTTssTTs ssaa aBBBBBBa
            sBBssBBs ssaa aBTBBTBa
            sBBssBBs ssaa aBBBBBBa
            ssssssss ssaa aaaaaaaa
            KKKTTKKK kkkk kkkkkkkk
            abaaaaba aaaa aaaaaaaa
            ........ .... ........
            """),

        // A shell with fangs and a tail that curls over the head.
        new("Scorpio", new(0xB5482A, 0xF0B04A, 0x9BE04A, 0x3A1E1A), ArmorArms.Spiked, ArmorLegs.Scales, ArmorBoots.Clawed,
            """
            aabTTbaa aabaabaa aabBBbaa aabAAbaa
            agbTTbga aAbAAbAA aabAAbaa aabBBbaa
            AAAGGAAA AAbAAbAA aabBBbaa aabAAbaa
            b......b baabaaba aabAAbaa aabBBbaa
            a......a aaabaaba aabBBbaa aabAAbaa
            Aa....aA AAabaaba aabAAbaa aabBBbaa
            AAT..TAA TAA.bbbb bbbBBbbb aaTTTTaa
            .T....T. T....... ...AA... aabTTbaa
            """,
            """
            Ta....aT tttt ttt..ttt
            ATb..bTA aaaa aaaTTaaa
            aAAbbAAa aaaa aAaTTaAa
            bbAAAAbb bbaa aAabbaAa
            AAbGGbAA aaaa aaaTTaaa
            aAAbbAAa aabb baaTTaab
            bbAAAAbb bbbb baabbaab
            AAbbbbAA aass sbaTTabs
            aAAAAAAa aass ssbbbbss
            sssTTsss sstt tttttttt
            ababbaba aaaa aaaaaaaa
            .a.TT.a. ..aa a......a
            """),
    ];
}
