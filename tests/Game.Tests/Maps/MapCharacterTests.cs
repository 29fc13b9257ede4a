/*
 * Checks which map character a ray picks, using a map without blocks and three listed characters.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class MapCharacterTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(0, 1, 9, "far")]
    [InlineData(0, 1, 5, "near")]
    [InlineData(0, 1, 4.9f, null)]
    [InlineData(0, -1, 20, null)]
    [InlineData(7, 1, 20, "far")]
    public void ARayMeetsTheFirstListedCharacterInItsReach(float x, float direction, float reach, string? expected)
    {
        Startup.Run();
        var meta = new MapMeta("tests", "keepers")
        {
            npc_metas = [At("unknown", "Nobody", 2), At("far", "Player", 8), At("near", "Player", 5)],
        };
        _scene.Finish(MapsManager.instance.DoLoadRemoteMap(meta, new Map()));
        // The character at x 5 is met at reach 5 but not at 4.9. At reach 9 the one at x 8 wins
        // because it is listed first, though the other is nearer. The entry with the unknown mob
        // is passed over, although it comes first in the list and on the ray.
        var ray = new Ray(new Vector3(x, 68.7f, 5.5f), Vector3.UnitX * direction);

        Assert.Equal(expected, MapsManager.instance.ShowMap(meta)!.GetHitNpcInformation(ray, reach)?.meta.id);

        static MapNpcMeta At(string id, string mob, int x) => new() { id = id, mob = mob, position = new Vector3i(x, 70, 5) };
    }
}
