/*
 * Checks how bright a model appears at a place in the world and how its material fades to a new
 * brightness. One test loads a map through MapsManager and queries single places; the other drives
 * a VELightMap by hand, update by update. Rendering.Ambient is global, so both tests set it first.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ModelLightTests : IDisposable
{
    private readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());

    public void Dispose() => Scene.Clear();

    [Fact]
    public void ModelsAreAsBrightAsTheirPlace()
    {
        Rendering.Ambient = new Color(0.8f, 0.8f, 0.8f);
        Assert.Equal(0.8f, VELightMap.GetEnvironmentColor(Vector3i.zero));

        var map = new Map();
        // Stone fills 48 cells each way around a tunnel from x 20 to 40, with the lamp at its
        // start. Cell 21 is one step away and gets 14 of 15; cell 39 is 19 steps away, out of the
        // lamp's reach, and gets 0.067.
        Map.ExecuteForBlocks(Vector3i.zero, new Vector3i(47, 47, 47), (x, y, z) => map.SetBlock(x, y, z, TestBlocks.Stone));
        Map.ExecuteForBlocks(new(20, 20, 20), new(40, 20, 20), (x, y, z) => map.SetBlock(x, y, z, DataBlock.empty));
        map.SetBlock(20, 20, 20, TestBlocks.Lamp);
        map.SetBlock(5, 48, 5, DataBlock.empty);
        Show(map);

        Assert.Equal(14 / 15f, VELightMap.GetEnvironmentColor(new Vector3(21.5f, 20, 20.5f)));
        Assert.Equal(0.067f, VELightMap.GetEnvironmentColor(new Vector3(39.5f, 20, 20.5f)));
        Assert.Equal(0.85f, VELightMap.GetEnvironmentColor(new Vector3(5.5f, 48, 5.5f)));
        Assert.Equal(0.85f, VELightMap.GetEnvironmentColor(new Vector3(5.5f, 200, 5.5f)));
    }

    [Fact]
    public void ModelsDarkenGraduallyInACave()
    {
        var model = new GameObject("model").AddComponent<MeshRenderer>();
        model.Material = new Material(Shaders.Lit);
        var light = new VELightMap();
        Rendering.Ambient = Color.White;
        light.RefreshMaterials(model.Transform, Vector3.Zero);
        light.EnvironmentLightTarget = 0.2f;

        light.UpdateLightMaps(new Color(1, 0.5f, 0));
        Assert.Equal(0.97f, model.Material.Color.R, 3);
        Assert.Equal(0.485f, model.Material.Color.G, 3);
        // One update has already run, so these 26 make 27, enough to go from 1 to 0.2 in steps of
        // about 0.03.
        for (var frame = 1; frame < 27; frame++)
            light.UpdateLightMaps();
        Assert.Equal(0.2f, model.Material.Color.R, 3);
    }

    private void Show(Map map)
    {
        var meta = new MapMeta("test", "cave");
        var task = MapsManager.instance.StartTask(MapsManager.instance.DoLoadRemoteMap(meta, map));
        // The load advances as frames run, and ShowMap needs it finished.
        while (task.IsRunning)
            _loop.RunFrames();
        MapsManager.instance.ShowMap(meta);
    }
}
