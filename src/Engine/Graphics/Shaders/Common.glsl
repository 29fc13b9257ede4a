// Stands before the two programs of every shader. World and camera are left-handed, y up; colours are used as they
// are stored, from 0 to 1.
//
// A shader takes further numbers (float, vec2, vec3, vec4) and pictures (sampler2D) from its material by declaring
// them as uniforms: "uniform float Speed = 2.0;" is 2 unless a renderer, its material or the whole scene sets "Speed".

layout(std140) uniform View
{
    mat4 ViewProjection;  // from the world to the screen, -1 to 1
    mat4 ToCamera;        // from the world to the camera: x right, y up, z forward
    vec4 CameraPosition;
    vec4 CameraRight;     // CameraForward + x * CameraRight + y * CameraUp points to (x, y) of the screen, -1 to 1
    vec4 CameraUp;
    vec4 CameraForward;
    vec4 Ambient;         // light from everywhere
    vec2 ScreenSize;      // in pixels
    float Time;           // seconds of game time, starting again each hour
};

uniform mat4 World;           // from the mesh to the world
uniform vec4 Color;           // of the material
uniform sampler2D Picture;    // of the material; white if it has none
uniform vec4 PicturePlace;    // its scale and offset

uniform vec3 Zenith = vec3(0.29, 0.56, 0.89);
uniform vec3 Horizon = vec3(0.80, 0.90, 0.97);
uniform vec3 Ground = vec3(0.62, 0.74, 0.84);
uniform float ViewDistance = 0.0;  // things dissolve into the sky towards it; 0 if they don't
uniform vec4 Fog = vec4(0.0);      // hides the sky: its colour, and how dense it is; 0 if there is none

vec3 SkyIn(vec3 direction)
{
    if (Fog.a > 0.0)
        return Fog.rgb;
    float height = direction.y * inversesqrt(dot(direction, direction));
    return mix(Horizon, height > 0.0 ? Zenith : Ground, 1.0 - exp(-3.5 * abs(height)));
}

// How far something has dissolved, in the last number, and the sky behind it.
vec4 HazeAt(vec3 place)
{
    vec3 way = place - CameraPosition.xyz;
    if (Fog.a > 0.0)
        return vec4(Fog.rgb, 1.0 - exp(-Fog.a * length(way)));
    return vec4(SkyIn(way), ViewDistance > 0.0 ? smoothstep(0.5, 1.0, length(way) / ViewDistance) : 0.0);
}

#ifdef VERTEX

layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 VertexColor;

const int MostLights = 4;

// The lights that shine on the layer of the thing.
layout(std140) uniform Lights
{
    vec4 LightPlaces[MostLights];  // the direction to a light that is far away, then 0; or its place, and 1 / its range
    vec4 LightColors[MostLights];  // black where there is none
};

vec4 WorldPosition() { return World * vec4(Position, 1.0); }

vec4 ScreenPosition() { return ViewProjection * WorldPosition(); }

// For the sky, whose corners are directions: at the far end of the view, where nothing else was drawn. Cameras that look
// in parallel see it as others do.
vec4 SkyPosition()
{
    vec3 seen = mat3(ToCamera) * Position;
    vec2 spread = vec2(length(CameraRight.xyz), length(CameraUp.xyz));
    return vec4(seen.xy / (spread == vec2(0.0) ? vec2(1.0) : spread), seen.z, seen.z);
}

vec3 WorldNormal() { return normalize(mat3(World) * Normal); }

vec2 PicturePoint() { return Uv * PicturePlace.xy + PicturePlace.zw; }

// What lights and surroundings give to a surface.
vec3 LightOn(vec3 normal)
{
    vec3 light = Ambient.rgb;
    for (int i = 0; i < MostLights; i++)
    {
        vec4 place = LightPlaces[i];
        vec3 way = place.w == 0.0 ? place.xyz : place.xyz - WorldPosition().xyz;
        float distance = length(way) + 0.0001;
        float reach = place.w == 0.0 ? 1.0 : max(1.0 - distance * place.w, 0.0);
        light += LightColors[i].rgb * (max(dot(normal, way), 0.0) * reach / distance);
    }
    return light;
}

// Light that was worked out beforehand, each from 0 to 1: that of the sky, which follows the time of day, and that of
// lamps. The sun is a little warm, shade and moonlight are blue, and lamps are warmer than the sun.
vec3 LightOf(float sky, float lamps)
{
    float day = Ambient.g / 0.85;
    vec3 tint = mix(vec3(0.78, 0.92, 1.18), vec3(1.02, 0.995, 0.965), day * sky);
    vec3 outside = sky * day * (1.4 - 0.4 * day) * tint;
    vec3 lamp = mix(vec3(1.05, 0.60, 0.28), vec3(1.15, 0.94, 0.62), lamps);
    lamp = lamps * mix(lamp, vec3(1.0, 0.91, 0.78), 0.7 * day);
    // By day lamps light up rooms, but nothing under the open sky. By night the moon is not seen beside them.
    return outside * (1.0 - 0.7 * lamps * (1.0 - day)) + lamp * (1.0 - day * smoothstep(0.5, 0.95, sky));
}

#endif
