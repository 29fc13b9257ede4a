/*
 * Holds letter grids that FloorTextures.Stickers splits into lines and looks up cell by cell.
 * Equal letters form one piece even where they do not touch, and each copy on the floor has pieces
 * of its own, so a letter fixes no colour. Gaps must be dots, since spaces at the ends of a line
 * are trimmed, and each row needs seven characters, since it is centred by its own length. In a
 * square of 8 cells, a sticker leaves the last row and column free.
 */
namespace Quorvanel.Content;

/// <summary>Images of seven by seven cells for the dance floor. Each letter stands for a piece of one colour.</summary>
internal static class FloorStickers
{
    /// <summary>
    /// Each petal has its own letter, so the dyer can give the four different colours; with one
    /// letter they would share one.
    /// </summary>
    public const string Flower =
        """
        ..aaa..
        ..aaa..
        bbcccdd
        bbcccdd
        bbcccdd
        ..eee..
        ..eee..
        """;

    /// <summary>
    /// The ribbon and bow are one piece, which parts the box into four others.
    /// </summary>
    public const string Present =
        """
        .cc.cc.
        ..ccc..
        aaacbbb
        aaacbbb
        ccccccc
        dddceee
        dddceee
        """;

    /// <summary>
    /// The mast shares its letter with the right sail, so both always have one colour.
    /// </summary>
    public const string Boat =
        """
        ...a...
        ..baa..
        .bbaaa.
        bbbaaaa
        ...a...
        ccccccc
        .ddddd.
        """;

    public const string Hut =
        """
        ...a.dd
        ..aaadd
        .aaaaa.
        aaaaaaa
        .bbbbb.
        .bccbb.
        .bccbb.
        """;

    public const string Cone =
        """
        ..aaa..
        .aaaaa.
        .bbbbb.
        .bbbbb.
        .ccccc.
        ..ccc..
        ...c...
        """;

    /// <summary>
    /// The row of dots counts towards the height: with only six rows, the fish would be shown one
    /// cell lower. The fins above and below are one piece, though they lie apart. The eye is a
    /// single cell with only the head around it, so the dyer picks another colour for it.
    /// </summary>
    public const string Minnow =
        """
        ..ddd..
        .aabb.c
        aeabbcc
        aaabbcc
        .aabb.c
        ..ddd..
        .......
        """;

    public const string Moth =
        """
        aa...bb
        aaacbbb
        aaacbbb
        .aacbb.
        .ddcee.
        dddceee
        dd...ee
        """;

    /// <summary>
    /// Seven columns cannot be halved, so the middle one belongs to the left quarters.
    /// </summary>
    public const string Sweetheart =
        """
        .aa.bb.
        aaaabbb
        aaaabbb
        ccccddd
        .cccdd.
        ..ccd..
        ...c...
        """;

    public const string Toadstool =
        """
        ..aaa..
        .abbaa.
        aabbadd
        aaaaadd
        ..ccc..
        ..ccc..
        ..ccc..
        """;

    /// <summary>
    /// The cells at the ends of the mouth touch the rest only at corners, but the shared letter
    /// keeps it one piece.
    /// </summary>
    public const string Smiley =
        """
        .aaaaa.
        abbacca
        abbacca
        aaaaaaa
        adaaada
        aadddaa
        .aaaaa.
        """;

    /// <summary>
    /// Each stem and each head is a piece, so the two halves under the beam can differ in colour.
    /// </summary>
    public const string Note =
        """
        .aaaaaa
        .aaaaaa
        .b....c
        .b....c
        .b..eec
        ddd.eee
        ddd....
        """;

    public const string Sweet =
        """
        ....cc.
        ..aaccc
        .aaabcc
        .aabbb.
        ddbbbb.
        dddbb..
        .dd....
        """;

    /// <summary>
    /// The last row of dots keeps the height at seven, as in Minnow, so that the crown does not
    /// move down a cell.
    /// </summary>
    public const string Crown =
        """
        b..c..d
        bb.c.dd
        bbcccdd
        bbcccdd
        aaaaaaa
        aaaaaaa
        .......
        """;

    /// <summary>
    /// The legs belong to the middle of the body, while each eye is a piece of one cell that
    /// touches only the head.
    /// </summary>
    public const string Robot =
        """
        ...d...
        .aaaaa.
        .abaca.
        .aaaaa.
        eefffgg
        eefffgg
        ..f.f..
        """;
}
