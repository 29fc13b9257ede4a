---- vertex
centroid out vec2 uv;
out vec4 tint;
out vec3 haze;
flat out float sunshine;

vec3 LightOn(vec3 normal)
{
    if (InWorld == 0.0)
        return Ambient.rgb + LightsOn(normal);
    float brightness = max(max(Color.r, Color.g), max(Color.b, 0.05));
    return WorldLight(normal, brightness) * (0.9 + 0.3 * LightsOn(normal)) / brightness;
}

void main()
{
    gl_Position = ScreenPosition();
    uv = TextureUv();
    vec4 air = HazeAt(WorldPosition().xyz);
    tint = VertexColor * Color * vec4(LightOn(WorldNormal()) * (1.0 - air.a), 1.0);
    haze = air.rgb * air.a;
    sunshine = InWorld;
}
---- fragment
centroid in vec2 uv;
in vec4 tint;
in vec3 haze;
flat in float sunshine;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * tint;
    color.rgb = mix(color.rgb, Expose(color.rgb), sunshine) + haze;
#ifdef CUT_OUT
    // A vertex colour without alpha stands for a solid face, whatever its texture holds.
    if (tint.a == 0.0)
        color.a = 1.0;
    if (color.a < 0.5)
        discard;
#endif
}
