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

        Assert.Equal(1, Preferences.Get("HM_Grandma", 0));
        Assert.False(Preferences.Has("HM_Nerd"));
        Assert.Equal(1, Preferences.Get("Available_Turtle", 0));
        Assert.Equal("Turtle", Preferences.Get("EquipedPet", ""));
        Assert.Equal("Guardian", Preferences.Get("EquipedPetOther", ""));
    }
}
