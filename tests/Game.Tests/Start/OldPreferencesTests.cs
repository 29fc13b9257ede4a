/*
 * Checks two conversions of old preferences, each called twice because a later start must not
 * spoil what the first one did. Values are written before and between the calls, and the
 * preferences or the KnownServer entries are read after the second.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class OldPreferencesTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void CreaturesAreRenamedAtEveryStartAndCitizensOnlyAtTheFirst()
    {
        Preferences.Set("Available_CitizenGrandma", 1);
        OldPreferences.MigrateDataTo5_0();
        Preferences.Set("Available_CitizenNerd", 1);
        Preferences.Set("Available_Blaze", 2);
        Preferences.Set("EquipedPet", "Blaze");
        Preferences.Set("EquipedPetOther", "Guardian");
        OldPreferences.MigrateDataTo5_0();

        // Grandma was there at the first call and was renamed; Nerd came after it and stays as it
        // is. Blaze also came later but still becomes Turtle.
        Assert.Equal(1, Preferences.Get("HM_Grandma", 0));
        Assert.False(Preferences.Has("HM_Nerd"));
        Assert.Equal(1, Preferences.Get("Available_Turtle", 0));
        Assert.Equal("Turtle", Preferences.Get("EquipedPet", ""));
        Assert.Equal("Guardian", Preferences.Get("EquipedPetOther", ""));
    }

    [Fact]
    public void EachServerGetsTheSessionsThatAllHadShared()
    {
        var (named, guest, moved) = ("named", "guest", "moved");
        RecordFile.Write(Path.Combine(VEPlayerData.GetSessionPath(named), "data.dat"), VEPlayerDataGenerator.Blank());
        Preferences.Set(Authentication.SESSION_ID_AUTH, named);
        Preferences.Set(Authentication.SESSION_ID_GUEST, guest);
        Preferences.Set(Authentication.SESSION_IGNORE, 1);
        Preferences.Set("device_key friend", "secret");
        Preferences.Set("moving_from", moved);
        OldPreferences.SeparateServers();
        // This value is newer than the separation. The second call must not hand it to "friend",
        // which still has "guest" at the end.
        new KnownServer(null)[Authentication.SESSION_ID_GUEST] = "later";
        OldPreferences.SeparateServers();

        foreach (var server in new[] { new KnownServer(null), new KnownServer("friend") })
        {
            Assert.Equal((named, "1"), (server[Authentication.SESSION_ID_AUTH], server[Authentication.SESSION_IGNORE]));
            // Only "named" has a record in a folder of its own; the guest's folder is the one from
            // moving_from.
            Assert.Equal((named, moved), (server.FolderOf(named), server.FolderOf(guest)));
        }
        Assert.Equal(guest, new KnownServer("friend")[Authentication.SESSION_ID_GUEST]);
    }
}
