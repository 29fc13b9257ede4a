namespace Quorvanel;

/// <summary>Everything so distant that it moves with the viewer: the sky, stars, hills in the haze, sun and moon.</summary>
internal sealed class SkyBox : VEComponent
{
    private const int Stars = 520;
    private const int HillColumns = 160;

    /// <summary>The distance at which stars and hills are drawn. It has no visible effect.</summary>
    private const float Distance = 100;

    private static readonly ShaderValue _blend = "_Blend";

    /// <summary>
    /// The ridges of hills, from far to near. Heights are slopes seen from the viewer; the opacity decreases with the haze.
    /// </summary>
    private static readonly Ridge[] _ridges =
    [
        new(Top: 0.035f, Swing: 0.055f, Depth: 0.07f, Step: 0.005f, new Color(0.50f, 0.62f, 0.80f, 0.34f)),
        new(Top: -0.012f, Swing: 0.040f, Depth: 0.08f, Step: 0.006f, new Color(0.42f, 0.60f, 0.68f, 0.42f)),
        new(Top: -0.110f, Swing: 0.060f, Depth: 0.13f, Step: 0.009f, new Color(0.40f, 0.62f, 0.58f, 0.40f)),
        new(Top: -0.290f, Swing: 0.090f, Depth: 0.26f, Step: 0.014f, new Color(0.40f, 0.64f, 0.50f, 0.36f)),
    ];

    private VERenderer _stars = null!, _starsBelow = null!, _hills = null!, _standingBody = null!;

    /// <summary>Whether there are stars below the viewer too, instead of hills.</summary>
    public bool IsInSpace
    {
        set
        {
            _starsBelow.active = value;
            _hills.active = !value;
        }
    }

    /// <summary>The share of daylight, from 0 at night to 1 by day.</summary>
    public float Blend
    {
        set
        {
            Rendering.Values.Set(_blend, value);
            _stars.active = value < 0.5f;
        }
    }

    /// <summary>Creates a hidden square with the texture of the sun or the moon.</summary>
    public static VERenderer CreateBody(Transform parent, string name, float size)
    {
        var body = VEQuadBuilder.CreateQuad(parent, size);
        body.sharedMaterial = EffectMaterials.Smooth(Resources.Shader("SkyBoxes/Body")!, $"SkyBoxes/Circle/{name}");
        body.active = false;
        return body;
    }

    /// <summary>
    /// Places the sun or the moon relative to the viewer, and turns it to the viewer. Its edges stay parallel to its path.
    /// </summary>
    public static void Place(VERenderer body, Vector3 place)
    {
        body.localPosition = place;
        body.rotation = Rotation.Look(-place, Vector3.UnitY);
    }

    protected override void InitVEComponent()
    {
        Rendering.Sky = new Material(Shaders.Sky);
        _stars = CreatePart("Stars", BuildStars(isBelow: false));
        _starsBelow = CreatePart("Space", BuildStars(isBelow: true));
        _hills = CreatePart("Hills", BuildHills());
        IsInSpace = false;
        _standingBody = CreateChild<VERenderer>("Standing body");
    }

    /// <summary>Shows the sun or the moon of an endless day or night, which never moves.</summary>
    public void ShowStandingBody(VERenderer like, Vector3 place)
    {
        _standingBody.sharedMesh = like.sharedMesh;
        _standingBody.sharedMaterial = like.sharedMaterial;
        _standingBody.active = true;
        Place(_standingBody, place);
    }

    public void HideStandingBody() => _standingBody.active = false;

    /// <param name="isBelow">
    /// Whether to build the stars below the horizon and just above it, where the haze hides the others.
    /// </param>
    private static Mesh BuildStars(bool isBelow)
    {
        var random = new Random(isBelow ? 2 : 1);
        var corners = new List<Vertex>();
        for (var i = 0; i < Stars; i++)
        {
            var height = isBelow ? 0.3f - 1.25f * random.NextSingle() : 0.04f + 0.95f * random.NextSingle();
            var place = Around(random.NextSingle(), 0) * MathF.Sqrt(1 - height * height) + Vector3.UnitY * height * Distance;
            var brightness = MathF.Pow(random.NextSingle(), 3);
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, place)) * (0.11f + 0.16f * brightness);
            var up = Vector3.Cross(place / Distance, right);
            var color = Color.Mix(new(0.7f, 0.8f, 1), new(1, 0.95f, 0.8f), random.NextSingle()).WithAlpha(0.45f + brightness);
            var twinkle = new Vector2(random.NextSingle(), 0);
            foreach (var corner in new[] { -right - up, up - right, right + up, right - up })
                corners.Add(new Vertex(place + corner, Vector3.Zero, twinkle, color));
        }
        return ToMesh(corners);
    }

    /// <summary>Builds stepped ridges all around the viewer. Each fades into the haze below its top.</summary>
    private static Mesh BuildHills()
    {
        var corners = new List<Vertex>();
        foreach (var (index, ridge) in _ridges.Index())
        {
            for (var column = 0; column < HillColumns; column++)
            {
                var (left, right) = ((float)column / HillColumns, (column + 1f) / HillColumns);
                var top = ridge.HeightAt(left, seed: index);
                var foot = ridge.Top - ridge.Swing - ridge.Depth;
                var atTop = ridge.Color.WithAlpha(ridge.Color.A * (top - foot) / (ridge.Top - foot));
                Add(Around(left, foot), ridge.Color.WithAlpha(0));
                Add(Around(left, top), atTop);
                Add(Around(right, top), atTop);
                Add(Around(right, foot), ridge.Color.WithAlpha(0));
            }
        }
        return ToMesh(corners);

        void Add(Vector3 place, Color color) => corners.Add(new Vertex(place, Vector3.Zero, Vector2.Zero, color));
    }

    private static Vector3 Around(float turns, float slope) =>
        new Vector3(MathF.Sin(turns * MathF.Tau), slope, MathF.Cos(turns * MathF.Tau)) * Distance;

    private static Mesh ToMesh(List<Vertex> corners)
    {
        var mesh = new Mesh { KeepsData = true };
        mesh.SetVertices([.. corners]);
        mesh.AddQuads(0, corners.Count / 4);
        return mesh;
    }

    private VERenderer CreatePart(string name, Mesh mesh)
    {
        var part = CreateChild<VERenderer>(name);
        part.mesh = mesh;
        part.sharedMaterial = new Material(Resources.Shader($"SkyBoxes/{name}")!);
        return part;
    }

    private readonly record struct Ridge(float Top, float Swing, float Depth, float Step, Color Color)
    {
        public float HeightAt(float turns, int seed)
        {
            var wave = 0.5f * Wave(5 + seed) + 0.32f * Wave(13 - seed) + 0.18f * Wave(29 + seed);
            return MathF.Round((Top + Swing * wave) / Step) * Step;

            float Wave(int count) => MathF.Sin(turns * count * MathF.Tau + seed * 2.1f + count);
        }
    }
}
