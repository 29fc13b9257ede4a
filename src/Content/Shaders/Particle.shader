cull none
---- vertex
out vec2 uv;
out vec4 tint;

// The first number of the normal is the brightness of the particle's place. Middle grey leaves an image as it is.
void main()
{
    gl_Position = ScreenPosition();
    uv = Uv;
    vec3 light = min(WorldLight(vec3(0.0, 0.0, -1.0), Normal.x), 1.0);
    tint = vec4(min(VertexColor.rgb * 2.0, 1.0) * light, VertexColor.a * (1.0 - HazeAt(Position).a));
}
---- fragment
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * tint;
#ifdef CUT_OUT
    if (color.a < 0.25)
        discard;
    color.a = 1.0;
#endif
}
