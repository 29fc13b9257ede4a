depth none
cull none
---- vertex
out vec2 uv;

void main()
{
    gl_Position = vec4(Position.xy, 0.0, 1.0);
    uv = TextureUv();
}
---- fragment
in vec2 uv;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * Color;
}
