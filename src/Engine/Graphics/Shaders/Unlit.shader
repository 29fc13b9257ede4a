---- vertex
out vec2 uv;
out vec4 tint;

void main()
{
    gl_Position = ScreenPosition();
    uv = TextureUv();
    tint = VertexColor * Color;
}
---- fragment
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * tint;
#ifdef CUT_OUT
    if (color.a < 0.5)
        discard;
#endif
}
