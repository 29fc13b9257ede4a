---- vertex
centroid out vec2 uv;
out vec4 tint;
out vec3 place;
flat out vec3 side;

void main()
{
    gl_Position = ScreenPosition();
    uv = TextureUv();
    place = Position;
    side = abs(Normal);
    // However bright a colour is, a cube of it can be seen as a cube.
    float facing = dot(side, vec3(0.78, Normal.y > 0.0 ? 1.0 : 0.6, 0.9));
    tint = VertexColor * Color * vec4(facing * (0.98 + 0.5 * LightsOn(WorldNormal())), 1.0);
}
---- fragment
centroid in vec2 uv;
in vec4 tint;
in vec3 place;
flat in vec3 side;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * tint;
    // A unit of the mesh is a voxel. Its edges fade where they would lie closer than a few pixels.
    vec3 pixel = fwidth(place) + side;
    vec3 toEdge = 0.5 - abs(fract(place) - 0.5) + side;
    vec3 line = (1.0 - smoothstep(0.02 + 0.5 * pixel, 0.02 + 1.5 * pixel, toEdge)) * (1.0 - smoothstep(0.1, 0.3, pixel));
    float edge = max(line.x, max(line.y, line.z));
    float brightness = dot(color.rgb, vec3(0.3, 0.6, 0.1));
    color.rgb = mix(color.rgb, brightness > 0.2 ? color.rgb * 0.68 : color.rgb + 0.14, edge);
}
