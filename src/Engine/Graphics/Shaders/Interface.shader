queue 3002
blend alpha
cull none
---- vertex
uniform vec4 Clip = vec4(-1e9, -1e9, 1e9, 1e9);  // the visible area of the panel: left, bottom, right, top
uniform float Opacity = 1.0;

out vec2 uv;
out vec4 tint;
out vec4 inside;
flat out float isLetter;
flat out float light;

void main()
{
    gl_Position = ScreenPosition();
    uv = Uv;
    tint = VertexColor * vec4(1.0, 1.0, 1.0, Opacity);
    inside = vec4(Position.xy - Clip.xy, Clip.zw - Position.xy);
    isLetter = step(16.0, Uv.x);
    light = Normal.x;  // the brightening of the widget, which needs no normal
#ifdef ON_SCREEN
    // Letters must stand on whole pixels, or they would be blurred.
    if (isLetter > 0.5)
        gl_Position.xy = (floor((gl_Position.xy * 0.5 + 0.5) * ScreenSize + 0.501) / ScreenSize - 0.5) * 2.0;
#endif
}
---- fragment
uniform sampler2D Letters;

in vec2 uv;
in vec4 tint;
in vec4 inside;
flat in float isLetter;
flat in float light;  // brightens up to white at 1, darkens to black at -1
out vec4 color;

void main()
{
    if (any(lessThan(inside, vec4(0.0))))
        discard;
    color = tint * (isLetter > 0.5 ? texture(Letters, uv / vec2(textureSize(Letters, 0))) : texture(MainTexture, uv));
    color.rgb = light > 0.0 ? mix(color.rgb, vec3(1.0), light) : color.rgb * (1.0 + light);
}
