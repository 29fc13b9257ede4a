using Quorvanel;

namespace VoxelEngine;

/// <summary>The beam of a powered laser block. It ends at the first block or player that it hits.</summary>
public sealed class RuntimeLaserBlock(Map map, Vector3i start, Vector3i direction)
{
    private const int MaxLength = 50;
    private const float ScrollPerSecond = 8;
    private const float Damage = 200;

    /// <summary>The start of the beam within the cell of its block.</summary>
    private static readonly Vector3 _inCell = new(0.5f, 0.4f, 0.5f);

    private Beam? _beam;

    /// <summary>The end of the beam, as of the last update.</summary>
    public Vector3 End { get; private set; }

    /// <param name="parent">The parent of the beam's objects, which hides them together with the map.</param>
    public void UpdateLaser(Transform parent)
    {
        if (map.IsHidden(start))
        {
            Destroy();
            return;
        }
        End = FindLastFreeCell() + _inCell + 0.4f * (Vector3)direction;
        End = Map.Players?.StopBeam(new Segment(start + _inCell, End), Damage) ?? End;
        _beam ??= new Beam(parent, start + new Vector3(0.5f) + 0.55f * (Vector3)direction, direction);
        _beam.StretchTo(End);
    }

    public void Destroy()
    {
        _beam?.Destroy();
        _beam = null;
    }

    private Vector3i FindLastFreeCell()
    {
        var free = start;
        for (var steps = 0; steps < MaxLength && map.GetBlock(free + direction).isEmpty; steps++)
            free += direction;
        return free;
    }

    /// <summary>The visible part of the beam: a line, and sparks at both ends.</summary>
    private sealed class Beam
    {
        private readonly Transform _start, _end;
        private readonly LineRenderer _line;

        public Beam(Transform parent, Vector3 from, Vector3 direction)
        {
            _start = Spawn("BlueLaserStart", parent, 0.4f, direction);
            _start.Position = from;
            _end = Spawn("BlueLaserEnd", parent, 0.3f, -direction);
            _line = Spawn("BlueLaserBeam", parent, 1, Vector3.UnitZ).GameObject.GetComponent<LineRenderer>()!;
        }

        public void StretchTo(Vector3 end)
        {
            _line.Material!.TextureOffset = new Vector2((float)(Time.Game * -ScrollPerSecond % 1), 0);
            if (_end.LocalPosition == end)
                return;
            _end.LocalPosition = end;
            _line.SetPoints([_start.Position, end]);
            _line.Material.TextureScale = new Vector2(Vector3.Distance(_start.Position, end) / 3, 1);
        }

        public void Destroy()
        {
            _start.GameObject.Destroy();
            _end.GameObject.Destroy();
            _line.GameObject.Destroy();
        }

        private static Transform Spawn(string name, Transform parent, float scale, Vector3 forward)
        {
            var effect = VEPrefabs.SpawnInstance(name)!.Transform;
            effect.SetParent(parent);
            effect.LocalScale = new Vector3(scale);
            effect.Rotation = Rotation.Look(forward);
            return effect;
        }
    }
}
