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
uniform vec3 Zenith = vec3(0.29, 0.56, 0.89);
uniform vec3 Horizon = vec3(0.80, 0.90, 0.97);
uniform vec3 Ground = vec3(0.62, 0.74, 0.84);

in vec3 direction;
out vec4 color;

void main()
{
    float height = direction.y * inversesqrt(dot(direction, direction));
    vec3 sky = height > 0.0 ? mix(Horizon, Zenith, sqrt(height)) : mix(Horizon, Ground, min(-height * 4.0, 1.0));
    color = vec4(sky, 1.0);
}
