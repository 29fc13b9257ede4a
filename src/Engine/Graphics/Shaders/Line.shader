queue 3002
blend alpha
cull none
depth read
---- vertex
// Each vertex is at one end of its line (Position) and also has the other end (Normal). Uv.x is the texture coordinate along
// the line. Uv.y is the side of the line, 0 or 1, plus 2 at the line's end.
uniform float Width;       // in pixels
uniform float WorldWidth;  // in units of the world; 0 to use Width

out vec2 uv;
out vec4 tint;

// Moves lines slightly towards the camera, so that the surface they lie on does not hide them.
const float Lift = 0.0003;

void main()
{
    vec4 here = ViewProjection * (World * vec4(Position, 1.0));
    vec4 there = ViewProjection * (World * vec4(Normal, 1.0));

    // Points behind the camera have no position on the screen, so such lines are cut where they enter the view.
    float inHere = here.z + here.w, inThere = there.z + there.w;
    if (inHere < 0.0 && inThere > 0.0)
        here = mix(here, there, -inHere / (inThere - inHere) + 0.00001);
    else if (inThere < 0.0 && inHere > 0.0)
        there = mix(there, here, -inThere / (inHere - inThere) + 0.00001);

    float isEnd = step(1.5, Uv.y);
    float side = Uv.y - 2.0 * isEnd;
    vec2 along = (there.xy / there.w - here.xy / here.w) * ScreenSize * (1.0 - 2.0 * isEnd);
    along = along == vec2(0.0) ? vec2(1.0, 0.0) : normalize(along);

    float width = Width;
    if (WorldWidth > 0.0)
    {
        float scale = length(vec3(ViewProjection[0].y, ViewProjection[1].y, ViewProjection[2].y));
        width = WorldWidth * scale * ScreenSize.y * 0.5 / here.w;
    }
    // Each end is extended by half the width, so that adjoining lines leave no gap.
    vec2 pixels = (vec2(along.y, -along.x) * (side * 2.0 - 1.0) + along * (isEnd * 2.0 - 1.0)) * width * 0.5;
    here.xy += pixels * 2.0 / ScreenSize * here.w;
    here.z -= Lift * here.w;
    gl_Position = here;

    uv = vec2(Uv.x, side) * TextureTransform.xy + TextureTransform.zw;
    tint = VertexColor * Color;
}
---- fragment
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    color = texture(MainTexture, uv) * tint;
}
