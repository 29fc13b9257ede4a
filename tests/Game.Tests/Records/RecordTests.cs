/*
 * Pins down the bytes that Records writes for values and small records, and how it reads input
 * with missing, surplus, unknown or invalid members. Expected bytes are given as hexadecimal text,
 * which Bytes converts and AssertBytes compares with the encoded value. Older and Newer stand for
 * two versions of one record, and Animal with its subclasses for a union. One test uses reflection
 * to read every concrete record type of the game from an empty array.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using MessagePack;

namespace Quorvanel.Game.Tests;

public class RecordTests
{
    /// <summary>
    /// Decodes a cell and encodes it again. Numbers up to 127 take one byte, and larger ones such
    /// as 200 (C8) and 128 (80) get the prefix CC.
    /// </summary>
    [Theory]
    [InlineData("92 01 00")]
    [InlineData("92 CC C8 CC 80")]
    public void CellsAreWrittenShort(string hex) => AssertBytes(hex, Records.Decode<DataBlock>(Bytes(hex)));

    [Fact]
    public void ValuesHaveTheirForm()
    {
        AssertBytes("93 CD 01 2C FF 00", new Vector3i(300, -1, 0));
        AssertBytes("93 02 00 05", new ChunkPosition(2, 0, 5));
        AssertBytes("92 CA 3F 80 00 00 CA 00 00 00 00", Vector2.UnitX);
        AssertBytes("94 01 02 CC FF 00", new Color32(1, 2, 255, 0));
        // The constructor gets no alpha, yet a fourth float is written: 3F 80 00 00, which is 1.
        AssertBytes("94 CA 3F 80 00 00 CA 00 00 00 00 CA 00 00 00 00 CA 3F 80 00 00", new Color(1, 0, 0));
        AssertBytes("03", BlockDirection.Left);
        AssertBytes("0C", BlockTopologyType.BottomFacePartial);
        // The local time is written as UTC, so the seconds since 1970 are 1 in every time zone.
        AssertBytes("D6 FF 00 00 00 01", DateTime.UnixEpoch.AddSeconds(1).ToLocalTime());
        // The cast makes Animal the encoded type, which puts the union's key 1 before the bird's
        // own members.
        AssertBytes("92 01 92 CA 40 E0 00 00 A1 78", new Bird { Age = 7, Song = "x" } as Animal);
        AssertBytes("C0", new Ghost() as Animal);
    }

    [Fact]
    public void RecordsOfOtherVersionsAreRead()
    {
        // The older reader has to skip the whole nested Owner as well as the list, without knowing
        // their types.
        var newer = new Newer { Name = "a", Price = 5, Tags = ["b"], Owner = new Older { Name = "c" } };
        Assert.Equal(("a", 5), Records.Decode<Older>(Records.Encode(newer)) is var older ? (older.Name, older.Price) : default);

        newer = Records.Decode<Newer>(Records.Encode(new Older { Name = "a", Price = 5 }));
        Assert.Equal(("a", 5, null, null), (newer.Name, newer.Price, newer.Tags, newer.Owner));
    }

    /// <summary>
    /// The test puts 91 in front, so each animal is the only element of an array. Key 9 belongs to
    /// no subclass and gives null, while a union of three elements instead of two is refused. 7F 80
    /// 00 00 is infinity, and the last number is a finite double that is too large for a float.
    /// </summary>
    [Theory]
    [InlineData("92 09 91 01", null)]
    [InlineData("93 00 91 01 00", "Invalid Union data")]
    [InlineData("92 00 91 CA 7F 80 00 00", "finite")]
    [InlineData("92 00 91 CB 7E 37 E4 3C 88 00 75 9C", "finite")]
    public void OtherKindsAreNothingAndWrongOnesAreRefused(string hex, string? reason)
    {
        var bytes = Bytes("91 " + hex);
        if (reason == null)
            Assert.Equal([null], Records.Decode<Animal?[]>(bytes));
        else
            Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => Records.Decode<Animal?[]>(bytes)).Message);
    }

    [Fact]
    public void AMissingValueIsNotTakenForZero()
    {
        AssertRefused<Vector3i>();
        AssertRefused<DataBlock>();
        AssertRefused<Vector3>();
        AssertRefused<Color32>();
        AssertRefused<Bounds>();

        // Reads an array whose only element is nil, so that the nil meets the reader of the struct
        // itself.
        static void AssertRefused<T>() => Assert.Equal(
            "typecode is null, struct not supported",
            Assert.Throws<InvalidDataException>(() => Records.Decode<T[]>(Bytes("91 C0"))).Message);
    }

    [Fact]
    public void ValuesOfOtherVersionsAreRead()
    {
        // Two elements: one with the single member 1, and one with 1, 2, 3, 4 and a text. Missing
        // members become 0, and surplus ones are skipped whatever their type.
        var fewerAndMore = Bytes("92 91 01 95 01 02 03 04 A1 78");
        Assert.Equal([new(1, 0, 0), new(1, 2, 3)], Records.Decode<Vector3[]>(fewerAndMore));
        Assert.Equal([new(1, 0, 0, 0), new(1, 2, 3, 4)], Records.Decode<Rect[]>(fewerAndMore));
        Assert.Equal([new(1, 0, 0, 0), new(1, 2, 3, 4)], Records.Decode<Color32[]>(fewerAndMore));
        // The bytes hold the centre (1, 2, 3) and the size (2, 0, 0), so x runs from 1 - 1 = 0 to
        // 1 + 1 = 2. The nil after them is ignored.
        Assert.Equal(new Bounds(new(0, 2, 3), new(2, 2, 3)), Records.Decode<Bounds>(Bytes("93 93 01 02 03 91 02 C0")));
    }

    /// <summary>
    /// A text of this length has a header of two bytes, so 61 characters make 63 bytes and 62 make
    /// 64, the first size that is packed.
    /// </summary>
    [Theory]
    [InlineData(61, false)]
    [InlineData(62, true)]
    public void ShortRecordsStayPlain(int textLength, bool packed)
    {
        var bytes = Records.EncodeLZ4(new string('x', textLength));
        Assert.Equal(packed, bytes[0] == 0xC9);
        Assert.Equal(new string('x', textLength), Records.Decode<string>(bytes));
    }

    /// <summary>
    /// Every zero takes one byte, and LZ4 shrinks such a run about 255 times. A limit on the ratio
    /// must still let this through.
    /// </summary>
    [Fact]
    public void ManyEqualNumbersAreNoBomb() =>
        Assert.Equal(5_000_000, Records.Decode<ushort[]>(Records.EncodeLZ4(new ushort[5_000_000])).Length);

    /// <summary>
    /// A member that is missing in a file must have its zero value, and not one that looks as if it had been saved.
    /// </summary>
    [Fact]
    public void MissingMembersAreZeroInEveryRecord()
    {
        var records = typeof(Map).Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(MessagePackObjectAttribute)) && !type.IsAbstract);
        // These records are refused if their size is missing.
        var crafted = records.Where(type => type.Name.StartsWith("ItemCrafted") && type.IsAssignableTo(typeof(ICheckedRecord)));
        foreach (var type in records.Except(crafted))
        {
            // The type is known only at run time, so the generic method is called by reflection.
            // An exception that ReadEmpty lets through arrives wrapped in a
            // TargetInvocationException and fails the test.
            var record = typeof(RecordTests).GetMethod(nameof(ReadEmpty), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(type).Invoke(null, null);
            // Some records are refused if any members are missing.
            if (record == null)
                continue;
            foreach (var member in type.GetMembers().Where(member => member.IsDefined(typeof(KeyAttribute))))
            {
                var value = member is FieldInfo field ? field.GetValue(record) : ((PropertyInfo)member).GetValue(record);
                // Zero here means null, an empty text or collection, or a value equal to the
                // default of its type.
                var isZero = value is null or "" or ICollection { Count: 0 }
                    || (value is ValueType && value.Equals(Activator.CreateInstance(value.GetType())));
                // The kind of an appearance is not stored, but given by its class.
                Assert.True(isZero || value is Appearance, $"{type.Name}.{member.Name}");
            }
        }
    }

    private static object? ReadEmpty<T>() where T : notnull
    {
        try
        {
            // 0x90 is an array without elements, thus a record that lacks all its members.
            return Records.Decode<T>(new byte[] { 0x90 });
        }
        catch (InvalidDataException) when (typeof(T).IsAssignableTo(typeof(ICheckedRecord)))
        {
            // Only a checked record may refuse to be read. For other types the filter does not
            // match, and the exception fails the test.
            return null;
        }
    }

    /// <summary>
    /// T is the static type of the argument, so a caller must cast a bird to Animal to get the form
    /// of a union.
    /// </summary>
    private static void AssertBytes<T>(string hex, T value) => Assert.Equal(Bytes(hex), Records.Encode(value));

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}

[MessagePackObject]
public class Older
{
    [Key(0)] public string? Name;
    [Key(1)] public int Price;
}

/// <summary>
/// Keys 0 and 1 must keep the meaning they have in Older, because members are matched by their
/// number alone. New members go to the end.
/// </summary>
[MessagePackObject]
public class Newer
{
    [Key(0)] public string? Name;
    [Key(1)] public int Price;
    [Key(2)] public List<string>? Tags;
    [Key(3)] public Older? Owner;
}

[MessagePackObject]
[Union(0, typeof(Fish))]
[Union(1, typeof(Bird))]
public abstract class Animal
{
    [Key(0)] public float Age;
}

[MessagePackObject]
public class Fish : Animal;

[MessagePackObject]
public class Bird : Animal
{
    [Key(1)] public string? Song;
}

/// <summary>
/// It must stay out of the union attributes of Animal, because the test expects an unlisted
/// subclass to be written as nil.
/// </summary>
[MessagePackObject]
public class Ghost : Animal;
