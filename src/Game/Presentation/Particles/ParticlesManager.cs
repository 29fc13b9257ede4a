namespace Quorvanel;

/// <summary>
/// Simulates and draws the world's small particles: dust, smoke, blood, sparkles. All particles with the
/// same material are one draw call.
/// </summary>
public sealed partial class ParticlesManager : VEComponent, IUpdate
{
    private const int FirstPoolSize = 512, PoolGrowth = 64;

    /// <summary>The number of particles that a fight of ten players needs.</summary>
    private const int FightPoolSize = 1280;

    /// <summary>Farther from the camera than this, no particles are spawned.</summary>
    private const float SpawnDistance = 80;

    private readonly List<ParticleItem> _living = new(FirstPoolSize);
    private readonly Stack<ParticleItem> _free = new(FirstPoolSize);
    private readonly List<Material> _additionBlocksParticlesMaterials = [];
    private Material _particlesMaterial = null!, _blockParticlesMaterial = null!;

    public static ParticlesManager instance => VEPersistent.GetManager(ref field);

    /// <summary>The texture of all particles except the crumbs of blocks.</summary>
    public Texture particlesTexture => _particlesMaterial.Texture!;

    /// <summary>Particles that are spawned when their delay has run out.</summary>
    public List<VEDelayedParticle> DelayedParticles { get; } = [];

    /// <summary>
    /// Whether particles are also spawned far away and out of view. Games with guns set it, where
    /// players see far and turn fast.
    /// </summary>
    public bool SpawnsEverywhere
    {
        get;
        set
        {
            field = value;
            if (!value || PoolSize >= FightPoolSize)
                return;
            Grow(FightPoolSize - PoolSize);
            GameObject.Components.OfType<Batch>().ExecuteForEach(batch => batch.Reserve(FightPoolSize));
        }
    }

    public IReadOnlyList<ParticleItem> Living => _living;

    /// <summary>The number of particles in the pool, whether visible or free.</summary>
    public int PoolSize => _living.Count + _free.Count;

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerParticles;
        _particlesMaterial = AddBatch(EffectMaterials.Smooth(Resources.Shader("Particles/Particles")!, "Particles/Particles"));
        particlesTexture.MipmapLevels = 3;
        _blockParticlesMaterial = AddBatch(new Material(Resources.Shader("Particles/BlockParticles")!));
        SetBlocksAtlas(BlocksManager.atlasTexture);
        SetAdditionBlocksTexture(0, BlocksManager.materials[(int)BlockMaterial.Additional_Standard].Texture);
        SetAdditionBlocksTexture(1, BlocksManager.materials[(int)BlockMaterial.Additional_Standard_1].Texture);
        Grow(FirstPoolSize);
    }

    public void SetBlocksAtlas(Texture? texture) => _blockParticlesMaterial.Texture = texture;

    public void SetAdditionBlocksTexture(int index, Texture? texture)
    {
        while (_additionBlocksParticlesMaterials.Count <= index)
            _additionBlocksParticlesMaterials.Add(AddBatch(new Material(_blockParticlesMaterial.Shader)));
        _additionBlocksParticlesMaterials[index].Texture = texture;
    }

    /// <summary>Spawns a particle that is lit like its surroundings, unless the place is far away or out of view.</summary>
    /// <param name="motion">
    /// The speed in blocks per twentieth of a second. Some kinds take their colour or size from it.
    /// </param>
    public void SpawnParticle(Map? map, ParticleType type, Vector3 pos, Vector3 motion, bool ignore_viewport = false)
    {
        if (CheckSpawnParticle(pos, ignore_viewport))
            DoSpawnParticle(map, type, pos, motion, VELightMap.GetEnvironmentColorNoAdjust(pos));
    }

    public void SpawnParticle(Map? map, ParticleType type, Vector3 pos, Vector3 motion, float environment_light) =>
        SpawnParticle(map, type, pos, motion, faceTo: null, environment_light);

    /// <param name="faceTo">
    /// The object that the particle faces. Unless it is the world's camera, the particle is spawned at any distance.
    /// </param>
    public void SpawnParticle(Map? map, ParticleType type, Vector3 pos, Vector3 motion, Transform? faceTo)
    {
        // A preview may be anywhere in the map, even inside the ground, so the map's light and blocks must not affect it.
        if (faceTo != null && faceTo != VECamera.cameraTransform)
            SpawnParticle(map: null, type, pos, motion, faceTo, environment_light: 1);
        else
            SpawnParticle(map, type, pos, motion, faceTo, VELightMap.GetEnvironmentColorNoAdjust(pos));
    }

    public void SpawnParticle(
        Map? map, ParticleType type, Vector3 pos, Vector3 motion, Transform? faceTo, float environment_light)
    {
        if (faceTo == VECamera.cameraTransform)
            faceTo = null;
        if (faceTo != null || CheckSpawnParticle(pos))
            DoSpawnParticle(map, type, pos, motion, environment_light, faceTo);
    }

    public void Update()
    {
        PlayDelayedParticles();
        // Particles may spawn others, which are added to the list during this loop.
        for (var i = 0; i < _living.Count; i++)
            _living[i].Update();
        ReleaseFinished();
    }

    private bool CheckSpawnParticle(Vector3 pos, bool ignore_viewport = false)
    {
        if (SpawnsEverywhere || VECamera.cameraTransform is not { } camera)
            return true;
        return Vector3.DistanceSquared(pos, camera.Position) <= SpawnDistance * SpawnDistance
            && (ignore_viewport || VECamera.PositionInViewport(pos));
    }

    private ParticleItem? DoSpawnParticle(
        Map? map, ParticleType type, Vector3 pos, Vector3 motion, float light, Transform? faceTo = null)
    {
        if (ParticleKinds.Of(type) is not { } kind)
            return null;
        if (_free.Count == 0)
        {
            VELogger.Log("{0}, Need to create new instances: {1}", nameof(ParticleItem), PoolGrowth);
            Grow(PoolGrowth);
        }
        var item = _free.Pop();
        _living.Add(item);
        item.Material = _particlesMaterial;
        item.Map = map;
        item.FaceTo = faceTo;
        item.SetTextureIndex(0);
        item.SetupParticleForUse(kind, type, pos, motion, light);
        return item;
    }

    private void PlayDelayedParticles()
    {
        for (var i = DelayedParticles.Count - 1; i >= 0; i--)
        {
            var delayed = DelayedParticles[i];
            delayed.DeltaTime -= Time.Delta;
            if (delayed.DeltaTime > 0)
                continue;
            DelayedParticles.RemoveAt(i);
            delayed.Play();
        }
    }

    private void ReleaseFinished()
    {
        var left = 0;
        for (var i = 0; i < _living.Count; i++)
        {
            var item = _living[i];
            if (!item.IsOver)
            {
                _living[left++] = item;
                continue;
            }
            item.Map = null;
            item.FaceTo = null;
            _free.Push(item);
        }
        _living.RemoveRange(left, _living.Count - left);
    }

    private void Grow(int count)
    {
        for (var i = 0; i < count; i++)
            _free.Push(new ParticleItem());
    }

    private Material AddBatch(Material material)
    {
        var batch = GameObject.AddComponent<Batch>();
        batch.Items = _living;
        batch.Material = material;
        return material;
    }

    /// <summary>Draws all particles that have the batch's material.</summary>
    private sealed class Batch : QuadRenderer
    {
        public List<ParticleItem> Items { get; set; } = [];

        protected override void AddQuads(Camera camera)
        {
            var material = Material;
            var (right, up) = (camera.Transform.Right, camera.Transform.Up);
            foreach (var item in Items)
            {
                if (item.Material != material || item.DrawnSize is not (> 0 and var size))
                    continue;
                var place = item.DrawnPosition;
                var (across, along) = RotationOf(item, place) is { } rotation
                    ? (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation))
                    : (right, up);
                AddQuad(place, across * size / 2, along * size / 2, item.Uv, item.Color, new Vector3(item.Light, 0, 0));
            }
        }

        private static Quaternion? RotationOf(ParticleItem item, Vector3 place) =>
            item.FixedRotation ?? (item.FaceTo is { } viewer ? Rotation.Look(place - viewer.Position) : null);
    }
}
