// The first lines of every shader's vertex and fragment program. World and camera are left-handed, y up; colours are used
// as they are stored, without gamma correction.
//
// A shader gets further numbers (float, vec2, vec3, vec4) and textures (sampler2D) from its material by declaring them as
// uniforms: "uniform float Speed = 2.0;" is 2 unless a renderer, its material or Rendering.Values sets "Speed".
// MULTISAMPLED is defined if the window uses multisampling.

layout(std140) uniform View
{
    mat4 ViewProjection;  // from the world to the screen, -1 to 1
    mat4 ToCamera;        // from the world to the camera: x right, y up, z forward
    vec4 CameraPosition;
    vec4 CameraRight;     // CameraForward + x * CameraRight + y * CameraUp is the direction of the screen's point (x, y), -1 to 1
    vec4 CameraUp;
    vec4 CameraForward;
    vec4 Ambient;         // ambient light
    vec2 ScreenSize;      // in pixels
    float Time;           // seconds of game time, starting again each hour
    float HazeDistance;   // the distance at which things have faded into the sky; 0 for no haze
};

uniform mat4 World;             // from the mesh to the world
uniform vec4 Color;             // the material's colour
uniform sampler2D MainTexture;  // the material's texture; white if it has none
uniform vec4 TextureTransform;  // scale (xy) and offset (zw) of the texture coordinates

#ifdef VERTEX

layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 VertexColor;

const int MaxLights = 4;

// The lights and the atmosphere of the renderer's layer.
layout(std140) uniform Lights
{
    vec4 LightPlaces[MaxLights];  // the direction to a directional light, and 0; or a lamp's position, and 1 / its range
    vec4 LightColors[MaxLights];  // black for unused lights
    vec3 Sunlight;
    float Slant;                   // 1 when the sun is so low that it lights only surfaces that face it
    vec3 Skylight;
    float Darkness;                // 0 by day, 1 by night
    vec3 Zenith;
    vec3 Horizon;
    vec3 Ground;
    vec3 Glow;                     // added to the sky around the sun
    vec3 ToSun;
    float InWorld;                 // 0 on the layers of previews, where it is always noon
    vec4 Fog;                      // colour and density (a) of a fog that hides the sky; 0 for none
};

vec4 WorldPosition() { return World * vec4(Position, 1.0); }

vec4 ScreenPosition() { return ViewProjection * WorldPosition(); }

// The position of a part of the sky: at the far plane, behind everything else. Orthographic cameras see the sky in
// perspective, too.
vec4 SkyPosition(vec3 direction)
{
    vec3 seen = mat3(ToCamera) * direction;
    vec2 spread = vec2(length(CameraRight.xyz), length(CameraUp.xyz));
    return vec4(seen.xy / (spread == vec2(0.0) ? vec2(1.0) : spread), seen.z * 0.9999999, seen.z);
}

vec3 WorldNormal() { return normalize(mat3(World) * Normal); }

vec2 TextureUv() { return Uv * TextureTransform.xy + TextureTransform.zw; }

// Returns the colour of the sky in a direction of length 1.
vec3 SkyIn(vec3 direction)
{
    float low = 1.0 - abs(direction.y);
    low *= low * low;
    vec3 sky = mix(direction.y > 0.0 ? Zenith : Ground, Horizon, low);
    float near = max(dot(direction, ToSun), 0.0);
    float nearer = near * near * near;
    nearer *= nearer;
    sky += Glow * (nearer * nearer + Slant * near * low * 0.8);
    return Fog.a > 0.0 ? Fog.rgb : min(sky, 1.0);
}

// Returns the haze at a position: the colour of the sky behind it, and how much of that is visible (a).
vec4 HazeAt(vec3 place)
{
    vec3 way = place - CameraPosition.xyz;
    float far = length(way) + 0.0001;
    float inAir = HazeDistance > 0.0 ? smoothstep(0.55 * HazeDistance, HazeDistance, far) * InWorld : 0.0;
    float clear = 1.0 / (1.0 + 0.25 * Fog.a * far);
    clear *= clear;
    return vec4(SkyIn(way / far), Fog.a > 0.0 ? 1.0 - clear * clear : inAir);
}

// Returns the light that a surface gets from the lights of its layer.
vec3 LightsOn(vec3 normal)
{
    vec3 light = vec3(0.0);
    for (int i = 0; i < MaxLights; i++)
    {
        vec4 place = LightPlaces[i];
        vec3 way = place.w == 0.0 ? place.xyz : place.xyz - WorldPosition().xyz;
        float distance = length(way) + 0.0001;
        float reach = place.w == 0.0 ? 1.0 : max(1.0 - distance * place.w, 0.0);
        light += LightColors[i].rgb * (max(dot(normal, way), 0.0) * reach / distance);
    }
    return light;
}

// Returns the light on a surface of the world. The arguments say how much light of the sky and of lamps reaches it, each
// from 0 to 1. The yellow sunlight only shines under the open sky; under roofs and in corners the sky's blue remains.
vec3 WorldLight(vec3 normal, float sky, float lamps)
{
    // Each side of a cube has another brightness, so that its edges are visible. The sun is in the south.
    vec3 share = normal * normal;
    float side = dot(share, vec3(0.9, normal.y > 0.0 ? 1.0 : 0.74, 0.96));
    float sunny = dot(share, vec3(0.92, normal.y > 0.0 ? 1.0 : 0.0, normal.z < 0.0 ? 0.97 : 0.42));
    sunny = mix(sunny, 0.2 + 0.3 * share.y * sign(normal.y) + max(dot(normal, ToSun), 0.0), Slant);

    float open = smoothstep(0.73, 0.95, sky);
    vec3 outside = Skylight * (sky * (1.7 - 0.7 * sky) * side) + Sunlight * (open * sunny);
    // Lamps have a warm light, but not so warm that ice would lose its blue.
    vec3 lamp = mix(vec3(1.03, 0.89, 0.76), vec3(1.05, 0.98, 0.86), lamps) * (lamps * (1.4 - 0.4 * lamps) * side);

    // By day, lamps only brighten rooms. By night they outshine the moon, too.
    float indoors = mix(1.0 - smoothstep(0.4, 0.85, sky), 1.0, Darkness);
    // In places with much daylight, such as a porch, lamps take on its colour.
    lamp = mix(lamp, lamp.g * vec3(0.86, 0.94, 1.1), smoothstep(0.35, 0.7, sky) * (1.0 - Darkness));
    vec3 light = outside * (1.0 - 0.75 * lamps * indoors) + lamp * indoors;
    // The deepest cave is not completely black.
    return light + vec3(0.13, 0.14, 0.19) * max(1.0 - light.g * 2.0, 0.0);
}

// The same for moving things, for which only one brightness is known. Light brighter than the ambient colour is from lamps.
vec3 WorldLight(vec3 normal, float brightness)
{
    float lamps = brightness * smoothstep(0.0, 0.1, brightness - Ambient.g);
    return WorldLight(normal, min(brightness / max(Ambient.g, 0.01), 1.0), lamps);
}

#endif

#ifdef FRAGMENT

// Tone mapping: darkens highlights, so that white surfaces in the sun keep their texture. Colours below 0.6 hardly change.
vec3 Expose(vec3 color)
{
    vec3 square = color * color;
    return color - 0.085 * square * square;
}

#endif
