depth read
cull none
origin camera
---- vertex
out vec4 sky;

void main()
{
    gl_Position = SkyPosition(Position);
    sky = vec4(SkyIn(Position), 1.0);
}
---- fragment
in vec4 sky;
out vec4 color;

void main()
{
    color = sky;
}
