---- vertex
#ifdef FLUID_FIRST
#define FLUID
#endif
#if defined(DECORATION) || defined(ARTIFACT)
// All that share a mesh hang in a light of their own, of which their own cells have taken one step.
uniform vec4 _Light = vec4(1.0, 0.0, 0.0, 1.0);
vec3 CornerShade() { return VertexColor.rgb; }
#define VertexColor vec4(min(_Light.rg * 15.0 / 14.0, 1.0), _Light.b, 1.0)
#endif

// Values of the same kind share their storage, which a processor that draws by itself fills for each triangle.
centroid out vec2 uv;
centroid out vec3 light;
centroid out vec3 haze;
#ifdef FLUID
out float lavaLight;
#endif
#ifdef SEA
out vec2 cell;
out float surface;
#endif
#ifdef MULTISAMPLED
// 1 for textures that are made of tiles.
uniform float HasTiles = 0.0;

// Smoothed edges look a little beyond their face: its pixels keep within these lower and upper corners.
flat out vec4 limits;
#endif

// Red is the light of the sky and green that of lamps. Blue says how brightly the block itself glows.
vec3 BakedLight()
{
    float sky = VertexColor.r;
#ifdef CUT_OUT
    // A plant takes two steps of light from its own cell, but does not stand in its own shade.
    sky = min(sky * 15.0 / 13.0, 1.0);
#endif
    return mix(WorldLight(WorldNormal(), sky, VertexColor.g), vec3(1.1, 1.07, 1.02), VertexColor.b);
}

// How far the wind bends a plant. It blows in gusts, where the sky is near.
vec2 Wind(vec3 place)
{
    float gust = sin(1.3 * Time + 0.35 * place.x + 0.2 * place.z + 0.5 * place.y)
        + 0.5 * sin(2.9 * Time + 1.1 * place.x - 0.7 * place.z);
    return 0.09 * VertexColor.r * gust * vec2(0.9, 0.5);
}

const vec2 Tiles = vec2(32.0, 16.0);

// Far away, a face is so small that rounding its corners to the screen would let single pixels of the next tile in: the
// texture keeps a distance from the edge of its tile that grows with the error. Models with corners on the very edge,
// from which nobody can tell on which side of it they are, stay as they are.
vec2 InsideTile(vec2 point, float far)
{
    vec2 inside = fract(point * Tiles);
    float margin = min(0.00001 * far * far, 0.25);
    vec2 isOffEdge = step(0.0001, inside) * step(inside, vec2(0.9999));
    return point + isOffEdge * (clamp(inside, margin, 1.0 - margin) - inside) / Tiles;
}

void main()
{
    vec4 place = WorldPosition();
#ifdef FLUID
    // What looks up rises and falls with the waves, which lift swimmers too. It never stands above its brim, where it has
    // no sides.
    place.y += clamp(Normal.y, 0.0, 1.0) * min((cos(place.x + 2.0 * Time) + cos(place.z + 2.0 * Time)) * 0.09 - 0.1, -0.01);
#endif
#ifdef SEA
    // As low as the waves of the map fall, so that its edge is never seen above them.
    place.y -= 0.28;
    cell = place.xz;
    surface = Normal.y;
#endif
#ifdef CUT_OUT
    // Only plants stand at a slant, and the more they look up, the more they sway.
    if (Normal.x * Normal.z != 0.0)
        place.xz += Wind(place.xyz) * Normal.y * length(World[1]);
#endif
    gl_Position = ViewProjection * place;
#ifdef FLUID
    // The side of a block that stands in it lies in the same plane and is seen, without flickering.
    gl_Position.z += 0.00002 * gl_Position.w;
#endif
#ifdef FLUID_FIRST
    gl_Position.z += 0.00002 * gl_Position.w;
#endif
#ifdef CRACKS
    // Lies on the faces of a block without flickering.
    gl_Position.z -= 0.0005 * gl_Position.w;
#endif
#ifdef ARTIFACT
    // Its texture is a palette, without tiles.
    uv = TextureUv();
#else
    uv = InsideTile(TextureUv(), gl_Position.w);
#endif
#ifdef MULTISAMPLED
    vec2 inside = fract(TextureUv() * Tiles);
    vec4 tile = (floor(TextureUv() * Tiles).xyxy + vec4(0.001, 0.001, 0.999, 0.999)) / Tiles.xyxy;
    bool isInTile = HasTiles > 0.0 && min(inside.x, inside.y) > 0.0001 && max(inside.x, inside.y) < 0.9999;
    limits = isInTile ? tile : vec4(-1000.0, -1000.0, 1000.0, 1000.0);
#endif
    vec4 air = HazeAt(place.xyz);
    // What lies in the dark dissolves into the dark, but for the very last of it. Fog knows how bright it is.
    haze = air.rgb * air.a * (Fog.a > 0.0 ? 1.0 : mix(VertexColor.r, 1.0, air.a * air.a * air.a));
#ifdef FIRE
    light = vec3(1.0 - air.a);
#else
    light = BakedLight() * Color.rgb * (1.0 - air.a);
#endif
#ifdef ARTIFACT
    light *= CornerShade();
#endif
#ifdef FLUID
    lavaLight = 1.0 - air.a;
#endif
}
---- fragment
centroid in vec2 uv;
centroid in vec3 light;
centroid in vec3 haze;
#ifdef FLUID
in float lavaLight;
#endif
#ifdef SEA
in vec2 cell;
in float surface;

// Where the water lies in the atlas.
uniform vec4 Tile;

// What shimmers through the water from the sea bed.
const vec3 Depths = vec3(0.28, 0.28, 0.24);
#endif
#ifdef MULTISAMPLED
flat in vec4 limits;
#endif
out vec4 color;

const vec2 Tiles = vec2(32.0, 16.0);

// Nothing can be seen through it.
bool IsLava() { return texture(MainTexture, uv).a > 0.99; }

vec2 Flow(vec2 point, float time) { return fract(point + vec2(0.02 * sin(time + point.y * 6.28), time * 0.12)); }

// A point of the same tile, moved. Both are from 0 to 1 inside the tile.
vec2 Move(vec2 point)
{
#if defined(FLUID)
    return Flow(point, IsLava() ? 0.25 * Time : Time);
#elif defined(FIRE)
    float inside = 4.0 * point.x * (1.0 - point.x);
    return vec2(point.x + 0.09 * inside * point.y * sin(Time * 7.0 + point.y * 9.0), point.y);
#elif defined(FAN)
    vec2 arm = point - 0.5;
    float turn = Time * 9.0;
    return length(arm) > 0.44 ? point : 0.5 + mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * arm;
#else
    return point;
#endif
}

void main()
{
#ifdef FLUID_FIRST
    // Only its depth counts.
    color = vec4(0.0);
    return;
#endif
#if defined(FLUID) || defined(FIRE) || defined(FAN)
    vec2 tile = floor(uv * Tiles);
    vec2 moved = (tile + clamp(Move(uv * Tiles - tile), 0.001, 0.999)) / Tiles;
    color = textureGrad(MainTexture, moved, dFdx(uv), dFdy(uv));
#elif defined(SEA)
    vec2 moved = Tile.xy + clamp(Flow(fract(cell), Time), 0.001, 0.999) * Tile.zw;
    color = textureGrad(MainTexture, moved, dFdx(cell) * Tile.zw, dFdy(cell) * Tile.zw);
    color = vec4(mix(Depths, color.rgb, color.a * surface), 1.0);
#elif defined(MULTISAMPLED)
    color = texture(MainTexture, clamp(uv, limits.xy, limits.zw));
#else
    color = texture(MainTexture, uv);
#endif
#ifdef FLUID
    // Lava shines by itself, though it lights nothing else.
    color.rgb *= IsLava() ? vec3(lavaLight) : light;
#else
    color.rgb *= light;
#endif
    color.rgb = Expose(color.rgb);
    color.a *= Color.a;
#ifdef CUT_OUT
    if (color.a < 0.5)
        discard;
#elif defined(FRAMES)
    if (color.a < 0.98)
        discard;
#else
    if (color.a < 0.02)
        discard;
#endif
    color.rgb += haze;
}
