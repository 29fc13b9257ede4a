depth read
---- vertex
// From 0 by night to 1 by day.
uniform float _Blend = 1.0;

out vec4 tint;
#ifdef BODY
out vec2 uv;
out float height;
#endif

void main()
{
#ifdef CLOUDS
    vec3 way = WorldPosition().xyz - CameraPosition.xyz;
#else
    vec3 way = WorldPosition().xyz;
#endif
    gl_Position = SkyPosition(way);
    vec3 direction = normalize(way);
#if defined(CLOUDS)
    // Their undersides take the colour of the sky, their edges that of the sun.
    vec3 lit = min(Skylight * 1.1 + Sunlight * 0.8 + Horizon * vec3(0.35, 0.14, 0.08) * Slant, 1.05);
    float sunny = VertexColor.r + 0.25 * Slant * dot(direction, ToSun);
    float far = length(way.xz) / 1000.0;
    vec3 cloud = mix(SkyIn(direction), lit, sunny * (1.0 - 0.35 * far));
    tint = vec4(cloud, (1.0 - smoothstep(0.7, 1.0, far)) * smoothstep(0.0, 0.35, _Blend));
#elif defined(HILLS)
    tint = vec4(mix(SkyIn(direction), VertexColor.rgb * (Skylight + 0.5 * Sunlight), VertexColor.a), 1.0);
#elif defined(STARS) || defined(SPACE)
    float twinkle = 0.8 + 0.2 * sin(Time * (1.0 + 3.0 * Uv.x) + 40.0 * Uv.x);
    // Haze hides those near the horizon. In space others shine there.
    float haze = smoothstep(0.03, 0.3, direction.y);
#ifdef SPACE
    haze = 1.0 - haze;
#endif
    tint = VertexColor * vec4(1.0, 1.0, 1.0, twinkle * haze * smoothstep(0.55, 1.0, 1.0 - _Blend));
#else
    uv = Uv;
    height = direction.y;
    tint = Color;
#endif
}
---- fragment
in vec4 tint;
#ifdef BODY
in vec2 uv;
in float height;
#endif
out vec4 color;

void main()
{
#ifdef BODY
    // It sinks into the haze at the horizon.
    color = texture(MainTexture, uv) * tint;
    color.a *= clamp(height * 30.0, 0.0, 1.0);
#else
    color = tint;
#endif
}
