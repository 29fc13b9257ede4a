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
uniform vec2 Step;  // the distance to the outermost sample, in texture coordinates

in vec2 uv;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * 0.227;
    color += (texture(MainTexture, uv + Step * 0.43) + texture(MainTexture, uv - Step * 0.43)) * 0.3162;
    color += (texture(MainTexture, uv + Step) + texture(MainTexture, uv - Step)) * 0.0703;
}
