depth none
cull none
---- vertex
out vec2 uv;

void main()
{
    gl_Position = vec4(Position.xy, 0.0, 1.0);
    uv = PicturePoint();
}
---- fragment
uniform vec2 Step;  // how far the outer pixels are taken from, in one direction

in vec2 uv;
out vec4 color;

void main()
{
    color = texture(Picture, uv) * 0.227;
    color += (texture(Picture, uv + Step * 0.43) + texture(Picture, uv - Step * 0.43)) * 0.3162;
    color += (texture(Picture, uv + Step) + texture(Picture, uv - Step)) * 0.0703;
}
