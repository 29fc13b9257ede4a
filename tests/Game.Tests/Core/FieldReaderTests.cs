/*
 * Checks that FieldReader splits a text at a separator and turns one field after another into the
 * type asked for. Its place in the text moves on with each read, so the order of the calls
 * matters.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public sealed class FieldReaderTests
{
    [Fact]
    public void FieldsAreReadInTheirOrderByTheirKind()
    {
        var fields = new FieldReader("Ann\t-7\t0.5\t1\t2\t3\t\t4\t5\t6.5", '\t');
        // The single & runs all reads even after one fails; && would skip fields and shift the
        // rest.
        Assert.True(fields.TryRead(out string name) & fields.TryRead(out int team) & fields.TryRead(out float share));
        // A vector takes three fields, and the empty field between two tabs is a valid string.
        Assert.True(fields.TryRead(out Vector3i cell) & fields.TryRead(out string empty) & fields.TryRead(out Vector3 place));
        Assert.Equal(("Ann", -7, 0.5f, new Vector3i(1, 2, 3), "", new Vector3(4, 5, 6.5f)), (name, team, share, cell, empty, place));
        Assert.False(fields.TryRead(out string _) | fields.TryRead(out int _) | fields.TryRead(out float _));
    }

    [Theory]
    [InlineData("")]
    [InlineData("x")]
    [InlineData("NaN")]
    [InlineData("1e99")]
    [InlineData("-Infinity")]
    [InlineData("99999999999999999999999999999999999999999999")]
    [InlineData("1.000.000")]
    public void AnInfiniteNumberIsRefusedAndTheNextFieldIsRead(string field)
    {
        // A failed read yields 0 but still uses up its field, so the next read gets the 2.
        var whole = new FieldReader($"{field},2", ',');
        Assert.False(whole.TryRead(out int number));
        Assert.True(whole.TryRead(out int next));
        Assert.Equal((0, 2), (number, next));

        var broken = new FieldReader($"{field},2.5", ',');
        Assert.False(broken.TryRead(out float fraction));
        Assert.True(broken.TryRead(out float second));
        Assert.Equal((0, 2.5f), (fraction, second));
    }
}
