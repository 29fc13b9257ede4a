/*
 * Covers both ends of a room's listing. Describe turns the creator's options into properties
 * through RoomProperties, and Listing makes the entries that NetworkLobby.OnRoomListUpdate and
 * NetworkRoomData read. NetworkLobby.rooms is static and updates add to it, so Dispose clears it
 * after every test.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>Tests how a room's creator describes the room, and how others see it in the list.</summary>
[Collection(GameScene.Name)]
public sealed class RoomListTests : IDisposable
{
    private readonly GameScene _scene = new();

    /// <summary>
    /// The scene already exists here, since field initializers run before the constructor's body.
    /// </summary>
    public RoomListTests() => Startup.Run();

    public void Dispose()
    {
        NetworkLobby.ClearRooms();
        _scene.Dispose();
    }

    /// <summary>
    /// The wanted number is kept between two teams and what the bases hold. For teams of 3 and 4
    /// bases that is 6 to 12, so 4 becomes 6 and 24 becomes 12. With a single base for 2 players
    /// the upper limit wins, giving 2. A number in between, such as 7, stays even if it does not
    /// fill whole teams.
    /// </summary>
    [Theory]
    [InlineData(1, 12, 4, "4")]
    [InlineData(3, 4, 4, "6")]
    [InlineData(3, 24, 4, "12")]
    [InlineData(2, 3, 1, "2")]
    [InlineData(2, 7, 4, "7")]
    public void BedWarsHasPlacesForTwoTeamsAndNoMoreThanItsBasesHold(int teamSize, int wanted, int bases, string capacity)
    {
        var map = new BedWarsMapMeta("Isles", default, default) { teams_meta = new BedWarsMetaTeam[bases] };
        var properties = Describe(GameIds.BedWars, map, "", ("TEAM_CAPACITY", $"{teamSize}"), ("CAPACITY", $"{wanted}"));
        Assert.Equal((capacity, $"{teamSize}"), (properties["CAPACITY"], properties["MODE"]));
    }

    [Fact]
    public void ARoomsListingHasNeitherItsPasswordNorBadWords()
    {
        var properties = Describe(GameIds.BattleRoyale, null, "Sesame", ("NAME", "kiss me"), ("TIME", "15"));
        Assert.DoesNotContain(properties.Values, value => value?.Contains("Sesame") == true);
        Assert.True(RoomPassword.Matches(properties["PASSWORD"], "Sesame"));
        // The comparison is case-sensitive.
        Assert.False(RoomPassword.Matches(properties["PASSWORD"], "sesame"));
        // The bad word is masked, a time of 15 is published as 30, and a room without a map has a
        // null MAP.
        Assert.Equal(("****me", "30", null), (properties["NAME"], properties["TIME"], properties["MAP"]));
    }

    [Fact]
    public void AnInvalidRoomPropertyLeavesTheOthersUnchanged()
    {
        var room = new NetworkRoomData(Listing("a", 3, ("TIME", "5"), ("ALLOWPAINTINGS", "true"), ("NAME", "Up\nhigh")));
        // "soon" is no number, so the time stays at 10, as read from the first listing's 5.
        // Missing properties keep their values too, but the number of players is still updated.
        room.RefreshRoomData(new RoomListing("a", true, 16, 4, new() { ["TIME"] = "soon" }));
        Assert.Equal((10, true, "Uphigh", 4), (room.time, room.allowPaintings, room.name, room.playersCount));
    }

    /// <summary>
    /// Each row spoils one property of a listing that is otherwise valid.
    /// </summary>
    [Theory]
    [InlineData("GAME", "??")]
    [InlineData("GAME", "LB")]
    [InlineData("GAME", "HM")]
    [InlineData("LOBBY", "2")]
    [InlineData("RP", "TRUE")]
    [InlineData("MODE", "-1")]
    [InlineData("TIME", "2147483647")]
    [InlineData("MAP", "../../data")]
    [InlineData("CREATORID", "")]
    public void ARoomWithInvalidPropertiesIsNotListed(string key, string value)
    {
        var crowd = Listing("crowd", 1) with { MaxPlayers = 255 };
        // The honest room comes last, so it is listed only if the rejected ones before it do not
        // stop the update.
        NetworkLobby.OnRoomListUpdate([Listing("liar", 1, (key, value)), crowd, Listing("honest", 1)]);
        Assert.Equal(["honest"], NetworkLobby.rooms.Select(room => room.id));
    }

    [Fact]
    public void TheFullestRoomsComeFirstAndOneThatIsGoneReadsAsFull()
    {
        NetworkLobby.OnRoomListUpdate([Listing("a", 5), Listing("b", 7), Listing("c", 2)]);
        var gone = NetworkLobby.rooms[0];
        // An update names only what has changed: a is not mentioned and stays with 5 players, so c
        // moves ahead with 6. Removing a room that was never listed does nothing.
        NetworkLobby.OnRoomListUpdate(
            [Listing("b", 7) with { IsRemoved = true }, Listing("never", 1) with { IsRemoved = true }, Listing("c", 6)]);
        Assert.Equal(["c", "a"], NetworkLobby.rooms.Select(room => room.id));
        // The object taken before the removal is still held, as a panel might hold it, and must
        // now read as full.
        Assert.Equal(("b", true), (gone.id, gone.IsFull));
    }

    private static Dictionary<string, string?> Describe(
        string game, MapMetaLocal? map, string password, params (string Id, string Value)[] options)
    {
        // The default name comes first, so that a NAME among the options replaces it.
        var fields = options.Prepend((Id: "NAME", Value: "Room"))
            .Select(option => new FieldMetaInput("", option.Id, option.Value));
        var meta = (ClassMetaVisible)ClassesManager.GetMeta(game)!;
        return RoomProperties.Describe(new RoomPlan(IsCrafting: false, meta, Home: null, map, [.. fields], password));
    }

    /// <summary>
    /// Valid without any others, which overwrite the defaults or add to them.
    /// </summary>
    private static RoomListing Listing(string id, int players, params (string Key, string Value)[] others)
    {
        Dictionary<string, string> properties = new() { ["LOBBY"] = "0", ["GAME"] = "PK", ["CREATORID"] = "anna" };
        foreach (var (key, value) in others)
            properties[key] = value;
        return new RoomListing(id, IsOpen: true, MaxPlayers: 16, players, properties);
    }
}
