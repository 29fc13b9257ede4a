---- vertex
out vec2 uv;
out vec3 light;

// Sides differ a little, so that a white cube can be seen as a cube.
float Shade(vec3 normal)
{
    vec3 share = normal * normal;
    return dot(share, vec3(0.74, normal.y > 0.0 ? 1.0 : 0.6, 0.86));
}

// Half the light looks like more than half, and the deepest cave is not quite black.
vec3 BakedLight()
{
    vec2 levels = VertexColor.rg * (1.8 - 0.8 * VertexColor.rg);
    return max(LightOf(levels.r, levels.g), vec3(0.07, 0.08, 0.12));
}

void main()
{
    vec4 place = WorldPosition();
#ifdef FLUID
    // The whole body of water rises and falls; swimmers are lifted by the same waves. It never stands above its brim,
    // where it has no sides.
    place.y += min((cos(place.x + 2.0 * Time) + cos(place.z + 2.0 * Time)) * 0.09 - 0.1, -0.01);
#endif
    gl_Position = ViewProjection * place;
#ifdef CRACKS
    // Lies on the faces of a block without flickering.
    gl_Position.z -= 0.0005 * gl_Position.w;
#endif
    uv = PicturePoint();
    light = BakedLight() * Shade(WorldNormal());
#ifdef FIRE
    light = vec3(1.0);
#endif
}
---- fragment
in vec2 uv;
in vec3 light;
out vec4 color;

const vec2 Tiles = vec2(32.0, 16.0);

// A point of the same tile, moved. Both are from 0 to 1 inside the tile.
vec2 Move(vec2 point)
{
#if defined(FLUID)
    return fract(point + vec2(0.02 * sin(Time + point.y * 6.28), Time * 0.12));
#elif defined(FIRE)
    return vec2(clamp(point.x + 0.09 * point.y * sin(Time * 7.0 + point.y * 9.0), 0.02, 0.98), point.y);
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
#if defined(FLUID) || defined(FIRE) || defined(FAN)
    vec2 tile = floor(uv * Tiles);
    vec2 moved = (tile + clamp(Move(uv * Tiles - tile), 0.001, 0.999)) / Tiles;
    color = textureGrad(Picture, moved, dFdx(uv), dFdy(uv));
#else
    color = texture(Picture, uv);
#endif
    color *= Color * vec4(light, 1.0);
#ifdef CUT_OUT
    if (color.a < 0.5)
        discard;
#else
    if (color.a < 0.02)
        discard;
#endif
}
