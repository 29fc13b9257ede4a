using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Quorvanel.Game.Tests;

public class VEWordFilterTests
{
    [Theory]
    [InlineData("hello world", "hello world")]
    [InlineData("F u.ccK", "****")]
    [InlineData("you kiss me", "you****me")]
    [InlineData("class", "cl****")]
    [InlineData("assassin", "********in")]
    [InlineData("s_e_x", "****")]
    [InlineData("$€x", "$€x")]
    [InlineData("..kiss..", "****")]
    [InlineData("my\nclass\nschedule", "my\ncl****\nschedule")]
    [InlineData("k\ni\ns\ns", "****")]
    [InlineData("F.U.C.K S H I T", "********")]
    [InlineData("what the f uck, you fu cking b itch, bitc h", "what the****, you****ing****,****")]
    [InlineData("the girls hit him", "the****s hit him")]
    [InlineData("你f u c k吗", "你****吗")]
    public void OffensiveWordsAreMasked(string text, string expected)
    {
        Assert.Equal(expected, VEWordFilter.FilterWord(text));
        // A text is filtered when it is sent, and again when it arrives.
        Assert.Equal(expected, VEWordFilter.FilterWord(expected));
    }

    /// <summary>
    /// Each of these has the letters of an offensive word at the end of one word and the start of the next.
    /// </summary>
    [Theory]
    [InlineData("Yes exactly, as soon as Thomas Smith comes, the pen is his. Is that a hot tie? It was a bit chilly")]
    [InlineData("he's hit! let's hit them, I’m other than that. my friend's ex, shh it works, I see x, gg irl, if u c Kevin")]
    [InlineData("Das sage ich doch: Es existiert. Das Spiel ist aus")]
    [InlineData("Tu as su les expliquer, pas si mal. Tu l'as s'il te plaît")]
    [InlineData("Las sillas son de mis primos, es extraño")]
    [InlineData("As suas casas, por n motivos. Rap e funk, se x for dois")]
    [InlineData("「yes exactly」と言った。他说pen is，그는 as soon as")]
    [InlineData("the pen\nis red\nas\nsoon as")]
    public void OrdinaryWordsAreKept(string text) => Assert.Equal(text, VEWordFilter.FilterWord(text));

    [Theory]
    [InlineData("[FF0000]Anna[-]", 15, "[FF0000]Anna[-]")]
    [InlineData("[FF0000]Anna[-]", 14, "Anna")]
    [InlineData("Anna", 3, "Ann")]
    [InlineData("an ass", 6, "an****")]
    [InlineData("12345ass", 8, "12345***")]
    public void ATextIsNoLongerThanOthersAccept(string text, int maxLength, string expected) =>
        Assert.Equal(expected, VEWordFilter.FilterWord(text, maxLength));

    /// <summary>
    /// Compares the filter with its rules written as regular expressions, which are too slow to create for use in the game.
    /// </summary>
    [Fact]
    public void AnyMixtureIsMaskedByTheRules()
    {
        const string blanks = @"[\s\.]+", others = @"[\s\._-]+";
        var rules = new[]
        {
            Rule("[s$]+[eêèé]+[x×]+", $@"(?<!\$)[s$]+{others}[eêèé]+{others}[x×]+"),
            Rule("a+ss+", $"a+{blanks}s{blanks}s+"),
            Rule($@"p+u+ss+y+|(?<!\p{{L}})p+({blanks})?u+({blanks})?ss+y+", $"p+{blanks}u+{blanks}s{blanks}s{blanks}y+"),
            Rule("k+i+ss+", $"k+{blanks}i+{blanks}s{blanks}s+"),
        };
        var random = new Random(1);
        for (var i = 0; i < 100_000; i++)
        {
            var text = new string(random.GetItems("aksiKSpuyeÊx$ .._".AsSpan(), random.Next(1, 14)));
            var expected = text;
            foreach (var rule in rules)
                expected = Regex.Replace(expected, $@"[\s\.]*({rule})[\s\.]*", "****", RegexOptions.IgnoreCase);
            Assert.Equal(expected, VEWordFilter.FilterWord(text));
        }

        // A word that is spelled letter by letter has no other letters around it.
        static string Rule(string word, string spelled) => $@"{word}|(?<!\p{{L}}){spelled}(?!\p{{L}})";
    }

    [Fact]
    public void LongTextsTakeLittleTime()
    {
        var watch = Stopwatch.StartNew();
        VEWordFilter.FilterWord(new string(' ', 100_000) + new string('s', 100_000) + new string('k', 100_000));
        Assert.InRange(watch.ElapsedMilliseconds, 0, 10_000);
    }
}
