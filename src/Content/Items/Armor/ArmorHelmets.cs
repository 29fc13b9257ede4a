namespace Quorvanel.Content;

/// <summary>
/// Helmets that several suits of armour share, each in its own colours. The letters are those of <see cref="ArmorDesign"/>.
/// </summary>
internal static class ArmorHelmets
{
    /// <summary>A cap that only covers the hair.</summary>
    public const string Cap = """
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        TTTTTTTT TTTTTTTT TTTTTTTT aaaaaaaa
        ........ ...aaaaa aaaaaaaa aaaaaaaa
        ........ .....aaa aaaaaaaa aaaaaaaa
        ........ ........ ........ aaaaaaaa
        ........ ........ ........ aaaaaaaa
        ........ ........ ........ aaaaaaaa
        """;

    /// <summary>An open helmet with cheek guards beside the eyes, nose and mouth.</summary>
    public const string Open = """
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        TTTTTTTT TTTTTTTT TTTTTTTT aaaaaaaa
        a......a aaaaaaaa aaaaaaaa aaaaaaaa
        a......a aaaaaaaa aaaaaaaa aaaaaaaa
        a......a aaaaaaaa aaaaaaaa aaaaaaaa
        aa....aa aabbbbbb bbbbbbbb aaaaaaaa
        ........ ........ ........ aaaaaaaa
        """;

    /// <summary>A closed helmet with a dark slit for the eyes and holes to breathe.</summary>
    public const string Great = """
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        TTTTTTTT TTaaaaaa aaaaaaaa aaaaaaaa
        kkkTTkkk kkaaaaaa aaaaaaaa aaaaaaaa
        aaaTTaaa aaaaaaaa aaaaaaaa aaaaaaaa
        akaTTaka aaaaaaaa aaaaaaaa aaaaaaaa
        akaTTaka aaaaaaaa aaaaaaaa aaaaaaaa
        bbbTTbbb bbbbbbbb bbbbbbbb aaaaaaaa
        """;

    /// <summary>A closed mask with two lights for eyes.</summary>
    public const string Mask = """
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        akkkkkka aaaaaaaa aaaaaaaa aaaaaaaa
        akggkggk aaaaaaaa aaaaaaaa aaaaaaaa
        akggkggk aaaaaaaa aaaaaaaa aaaaaaaa
        akkkkkka aaaaaaaa aaaaaaaa aaaaaaaa
        aakkkkaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        """;

    /// <summary>A coif of mail from the top of the head to the collar.</summary>
    public const string Coif = """
        mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
        mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
        m......m mmmmmmmm mmmmmmmm mmmmmmmm
        m......m mmmmmmmm mmmmmmmm mmmmmmmm
        m......m mmmmmmmm mmmmmmmm mmmmmmmm
        m......m mmmmmmmm mmmmmmmm mmmmmmmm
        mm....mm mmmmmmmm mmmmmmmm mmmmmmmm
        mmmmmmmm mmmmmmmm mmmmmmmm mmmmmmmm
        """;

    /// <summary>A band around the forehead, open at the top.</summary>
    public const string Circlet = """
        ........ ........ ........ ........
        TTTTTTTT TTTTTTTT TTTTTTTT ........
        TTTGGTTT TTTTTTTT TTTTTTTT ........
        ........ ........ ........ ........
        ........ ........ ........ ........
        ........ ........ ........ ........
        ........ ........ ........ ........
        ........ ........ ........ ........
        """;

    /// <summary>A shell with a wide pane in front of the face.</summary>
    public const string Visor = """
        aaaaaaaa aaaaaaaa aaaaaaaa aaaaaaaa
        AAAAAAAA AAaaaaaa aaaaaaaa aaaaaaaa
        gggggggg ggaaaaaa aaaaaaaa aaaaaaaa
        gggggggg ggaaaaaa aaaaaaaa aaaaaaaa
        gggggggg ggaaaaaa aaaaaaaa aaaaaaaa
        AAAAAAAA AAaaaaaa aaaaaaaa aaaaaaaa
        aaattaaa aaaaaaaa aaaaaaaa aaaaaaaa
        aaattaaa aabbbbbb bbbbbbbb aaaaaaaa
        """;
}
