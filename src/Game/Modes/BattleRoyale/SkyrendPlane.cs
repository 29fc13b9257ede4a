namespace Quorvanel;

/// <summary>
/// The plane from which players jump at the start of a round. Its cabin stands still above the middle of the map, so that players
/// can walk in it. Only <see cref="Position"/> moves along the route; that is where players appear when they jump.
/// </summary>
public sealed class SkyrendPlane : VEComponent, IUpdate, IAfterUpdate
{
    public const float PlaneHeight = 250;

    private const float BlocksPerSecond = 4, PropellerDegreesPerSecond = 800;
    private const float EdgeWidth = 3;

    /// <summary>The distance of the camera from the cabin below which the plane is hidden from parachutists.</summary>
    private const float MinViewerDistance = 4;

    /// <summary>The horizontal flight direction as a unit vector; zero keeps the plane still.</summary>
    public Vector3 Direction;

    public Vector3 Position;

    private readonly List<Transform> _propellers = [];
    private Transform _models = null!;
    private Vector3 _mapMin, _mapMax;
    private Bounds _cabin, _ramp;

    /// <summary>The walls, floor and ceiling of the cabin and the ramp, which keep the camera inside.</summary>
    private OrientedBox[] _walls = [];

    protected override void InitVEComponent()
    {
        _models = CreateChild("Models");
        AddModel(PlaneShape.Body, Vector3.Zero);
        AddModel(PlaneShape.Lights, Vector3.Zero, Shaders.Unlit);
        AddModel(PlaneShape.Glass, Vector3.Zero, Shaders.UnlitSeeThrough);
        foreach (var place in PlaneShape.Propellers)
            _propellers.Add(AddModel(PlaneShape.Propeller, place));
    }

    /// <param name="min">The map's minimum corner.</param>
    /// <param name="max">The map's maximum corner.</param>
    public void InitPlane(Vector3i min, Vector3i max)
    {
        _mapMin = new Vector3(min.x, PlaneHeight, min.z);
        _mapMax = new Vector3(max.x + 1, PlaneHeight, max.z + 1);
        ResetPlane();
        _cabin = Placed(PlaneShape.Cabin);
        _ramp = Placed(PlaneShape.Ramp);
        var (low, high, center) = (_cabin.Min, _cabin.Max, _cabin.Center);
        _walls =
        [
            Wall(_cabin, center with { Y = low.Y }), Wall(_cabin, center with { Y = high.Y }),
            Wall(_cabin, center with { X = high.X }), Wall(_cabin, center with { X = low.X }),
            Wall(_cabin, center with { Z = high.Z }), Wall(_ramp, _ramp.Center with { Y = _ramp.Min.Y }),
        ];
    }

    /// <summary>Moves the cabin back above the middle of the map, and shows it.</summary>
    public void ResetPlane()
    {
        position = (_mapMin + _mapMax) / 2;
        rotation = Quaternion.Identity;
        active = true;
    }

    public void Update()
    {
        foreach (var propeller in _propellers)
            propeller.Rotate(new Vector3(0, 0, PropellerDegreesPerSecond * Time.Delta));
    }

    public void AfterUpdate()
    {
        if (VEMath.IsZero(Direction.LengthSquared()))
            return;
        Fly();
        if (PlayersManager.localPlayer is not { isOnVehicle: true } player)
        {
            // After the jump, the player sees the plane fly on along its route.
            position = Position;
            Transform.Rotation = Rotation.Look(Direction);
            // Who is pushed out would otherwise fall through the benches and the floor.
            CloseViewer.Hide(_models, IsAround(VECamera.cameraTransform));
            if (PlayersManager.localPlayer is { isOnParachute: true } jumper)
                ClampToMap(jumper);
            return;
        }
        CloseViewer.Hide(_models, false);
        KeepInCabin(player);
        if (player is { isOnVehicle: true, Aov: not AngleOfView.FirstPerson })
            player.mcController.DoUpdateMainCameraControllerTpvCollider(_walls);
    }

    /// <summary>Pushes the local player out of the plane, at its present position on the route.</summary>
    public void PushLocalPlayer()
    {
        var player = PlayersManager.localPlayer;
        player.isOnVehicle = false;
        player.isOnParachute = true;
        player.position += (Position - position) with { Y = 0 };
    }

    private void Fly()
    {
        var next = (Position + Direction * BlocksPerSecond * Time.Delta) with { Y = PlaneHeight };
        var inside = Vector3.Clamp(next, _mapMin, _mapMax);
        if (next == inside)
        {
            Position = next;
            return;
        }
        // The route is reflected at the edges of the map.
        Direction = Vector3.Normalize(Vector3.Reflect(Direction, next.X != inside.X ? Vector3.UnitX : Vector3.UnitZ));
    }

    /// <summary>Keeps a parachutist above the map, because there is no ground beside it and only a barrier at its edge.</summary>
    private void ClampToMap(LocalPlayer player)
    {
        var margin = new Vector3(EdgeWidth, 0, EdgeWidth);
        player.position = Vector3.Clamp(player.position, _mapMin + margin, _mapMax - margin) with { Y = player.position.Y };
    }

    /// <summary>
    /// Keeps a player on the floor of the cabin or of the ramp. A player who walks off the ramp leaves the plane.
    /// </summary>
    private void KeepInCabin(LocalPlayer player)
    {
        var place = player.position;
        if (place.Z >= _cabin.Min.Z)
            player.position = Vector3.Clamp(place, _cabin.Min, _cabin.Max) with { Y = _cabin.Min.Y };
        else if (place.X >= _ramp.Min.X && place.X <= _ramp.Max.X && place.Z >= _ramp.Min.Z)
            player.position = place with { Y = _ramp.Min.Y };
        else
            PushLocalPlayer();
    }

    private bool IsAround(Transform? viewer) => viewer != null
        && new Bounds(PlaneShape.Cabin.Min, PlaneShape.Cabin.Max).DistanceTo(Transform.ToLocal(viewer.Position)) < MinViewerDistance;

    private Transform AddModel(string name, Vector3 place, Shader? shader = null)
    {
        var part = _models.CreateChild(name, place);
        part.LocalScale = new Vector3(PlaneShape.Scale);
        PrefabModel.BuildWith(shader ?? Shaders.Lit, part.GameObject, PlaneShape.ModelPack);
        return part;
    }

    private Bounds Placed((Vector3 Min, Vector3 Max) box) => new(position + box.Min, position + box.Max);

    /// <summary>Returns the side of a box with the given centre.</summary>
    private static OrientedBox Wall(Bounds box, Vector3 middle)
    {
        var outward = Vector3.Abs(middle - box.Center);
        var extents = box.Size / 2;
        return new OrientedBox(middle, extents - outward, Quaternion.Identity);
    }
}
