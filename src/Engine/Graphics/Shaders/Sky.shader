depth read
cull none
---- vertex
out vec3 direction;

void main()
{
    // At the far end of the view, where nothing else was drawn.
    gl_Position = vec4(Position.xy, 1.0, 1.0);
    direction = CameraForward.xyz + Position.x * CameraRight.xyz + Position.y * CameraUp.xyz;
}
---- fragment
in vec3 direction;
out vec4 color;

void main()
{
    color = vec4(SkyIn(direction), 1.0);
}
