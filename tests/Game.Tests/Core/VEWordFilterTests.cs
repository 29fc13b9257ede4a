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
    public void OffensiveWordsAreMasked(string text, string expected) => Assert.Equal(expected, VEWordFilter.FilterWord(text));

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
        var rules = new[] { @"[s$]+[\s\._-]*[eêèé]+[\s\._-]*[x×]+", Spaced("ass"), Spaced("pussy"), Spaced("kiss") };
        var random = new Random(1);
        for (var i = 0; i < 100_000; i++)
        {
            var text = new string(random.GetItems("aksiKSpuyeÊx$ .._".AsSpan(), random.Next(1, 14)));
            var expected = text;
            foreach (var rule in rules)
                expected = Regex.Replace(expected, $@"[\s\.]*({rule})[\s\.]*", "****", RegexOptions.IgnoreCase);
            Assert.Equal(expected, VEWordFilter.FilterWord(text));
        }

        static string Spaced(string word) => string.Join(@"[\s\.]*", word.Select(letter => letter + "+"));
    }

    [Fact]
    public void LongTextsTakeLittleTime()
    {
        var watch = Stopwatch.StartNew();
        VEWordFilter.FilterWord(new string(' ', 100_000) + new string('s', 100_000) + new string('k', 100_000));
        Assert.InRange(watch.ElapsedMilliseconds, 0, 10_000);
    }
}
