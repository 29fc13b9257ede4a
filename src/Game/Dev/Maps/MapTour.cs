namespace Quorvanel;

/// <summary>
/// Helps to build maps: saves nine screenshots of a map as one image, and lists the map's problems. The first row shows the
/// map's icon, an overview and the view from the spawn point; the second shows three places indoors, the third three
/// outdoors.
/// </summary>
internal sealed class MapTour(MapLayout layout, MapManager manager, Camera camera)
{
    private const int Width = 640, Height = 360, Columns = 3;

    /// <summary>The lowest of the 15 light levels at which a floor is bright enough.</summary>
    private const int MinLight = 7;

    /// <summary>The level of sunlight from which a place does not look like indoors.</summary>
    private const int Daylight = 11;

    private readonly MapSurvey _survey = new(layout, manager.map);
    private readonly Texture _sheet = new(Columns * Width, Columns * Height);

    private Vector3 Middle => (manager.meta!.minBlock + manager.meta.maxBlock) * 0.5f;

    /// <param name="places">
    /// The camera positions of the screenshots, as X,Y,Z,YAW,PITCH; if there are none, the tour chooses them.
    /// </param>
    /// <returns>The path of the image, the positions of the screenshots, and the problems.</returns>
    public string Take(string[] places)
    {
        camera.Far = 2.5f * Math.Max(Size, 50);
        return places.Length == 0 ? Take() : Take([.. places.Select(place => place.Split(',').Select(float.Parse).ToArray())]);
    }

    private string Take(float[][] places)
    {
        foreach (var (index, place) in places.Take(Columns * Columns).Index())
            Shoot(index, new Vector3(place[0], place[1], place[2]), new Vector3(place.ElementAtOrDefault(4), place[3], 0));
        return Save();
    }

    private string Save()
    {
        var file = Path.GetFullPath(Path.Combine(Folders.Assets, "..", "sheets", "maps", layout.Name + ".png"));
        VEPath.WriteBytes(file, Images.EncodePng(_sheet));
        return file;
    }

    private string Take()
    {
        var floor = _survey.Reached.Where(_survey.IsOpenFloor).ToLookup(_survey.IsIndoors);
        var inner = floor[false].Where(place => Vector3.Distance(place.Feet with { Y = Middle.Y }, Middle) < Size * 0.38f)
            .ToList();
        var rooms = floor[true].Where(place => LightAt(place).sunLight < Daylight && HasView(place)).ToList();
        var places = MapSurvey.Spread(rooms, Columns);
        places.AddRange(MapSurvey.Spread(inner.Count > 0 ? inner : [.. floor[false]], 2 * Columns - places.Count));

        Put(0, TextureUtility.Scale(VETexture.TextureFromFile(((MapMetaLocal)manager.meta!).IconPath)!, Width, Height)!);
        ShootOverview(1);
        Shoot(2, manager.map.spawnPosition, new Vector3(manager.map.spawnForward, 0));
        foreach (var (index, place) in places.Index())
            Shoot(Columns + index, place.Feet, new Vector3(4, BestYaw(place), 0));
        var file = Save();

        var dark = floor[true].Where(IsDark).ToList();
        _survey.WalkRoutes();
        return string.Join('\n',
        [
            $"{file}, from {CellsOf(places)}",
            $"{layout.Name}: {dark.Count} of {floor[true].Count()} cells indoors are dark {CellsOf(MapSurvey.Spread(dark, 5))}",
            .. _survey.Problems,
        ]);
    }

    private float Size => Math.Max(layout.Max.X - layout.Min.X, layout.Max.Z - layout.Min.Z);

    private static string CellsOf(List<Foothold> places) => string.Join(", ", places.Select(place => place.Cell));

    private bool IsDark(Foothold place) => Math.Max(LightAt(place).sunLight, LightAt(place).artificialLight) < MinLight;

    private Lightmap.Values LightAt(Foothold place) =>
        BlockLightBuilder.GetBlockLigtValues(manager.map, place.Cell + Vector3i.up);

    private bool HasView(Foothold place) => Enumerable.Range(0, 4).Any(turn => DepthOfView(place, 45 + turn * 90) > 4.5f);

    /// <summary>Takes a screenshot from above the far left corner, which the map's icon seldom shows.</summary>
    private void ShootOverview(int index)
    {
        var target = Middle with { Y = manager.map.spawnPosition.Y };
        var eye = target + new Vector3(-0.3f, 0.55f, 0.5f) * Math.Max(Size, 50);
        Shoot(index, eye, new Vector3(48, 149, 0));
    }

    /// <summary>Returns the direction with the most to see: a long view, but not into the void.</summary>
    private float BestYaw(Foothold place) => Enumerable.Range(0, 16).Select(turn => turn * 22.5f)
        .MaxBy(yaw => new[] { -24, -12, 0, 12, 24 }.Sum(aside => MathF.Sqrt(DepthOfView(place, yaw + aside))));

    private float DepthOfView(Foothold place, float yaw)
    {
        const float Farthest = 45;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        var distance = Farthest;
        var hit = MapRaycast.Raycast(manager.map, new Ray(place.Feet + Vector3.UnitY * 1.5f, new Vector3(sin, 0, cos)),
            ref distance);
        return hit.isEmpty || hit.blockID == BlockId.Barrier ? 4 : distance;
    }

    private void Shoot(int index, Vector3 feet, Vector3 angles)
    {
        camera.Transform.Position = feet + Vector3.UnitY * VEConfiguration.humanPlayerEyeHeight;
        camera.Transform.Euler = angles;
        Put(index, VECamera.CaptureScreeshot(camera, Width, Height));
    }

    private void Put(int index, Texture image) =>
        _sheet.WriteBlock(index % Columns * Width, (Columns - 1 - index / Columns) * Height, Width, Height, image.Pixels);
}
