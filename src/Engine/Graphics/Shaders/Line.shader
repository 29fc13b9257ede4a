queue 3000
blend alpha
cull none
depth read
---- vertex
// A corner stands at one end of its line and knows the other: Position and Normal. Uv.x is how far along the picture
// it is; Uv.y is its side, 0 or 1, and 2 more at the end of the line.
uniform float Width;       // in pixels
uniform float WorldWidth;  // in units of the world; counts unless it is 0

out vec2 uv;
out vec4 tint;

// As far in front of what it lies on as depths can tell apart.
const float Lift = 0.0003;

void main()
{
    vec4 here = ViewProjection * (World * vec4(Position, 1.0));
    vec4 there = ViewProjection * (World * vec4(Normal, 1.0));

    // What lies behind the camera has no place on the screen: such lines are cut where they enter the view.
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
    // Ends reach half a width further, so that lines which meet leave no gap.
    vec2 pixels = (vec2(along.y, -along.x) * (side * 2.0 - 1.0) + along * (isEnd * 2.0 - 1.0)) * width * 0.5;
    here.xy += pixels * 2.0 / ScreenSize * here.w;
    here.z -= Lift * here.w;
    gl_Position = here;

    uv = vec2(Uv.x, side) * PicturePlace.xy + PicturePlace.zw;
    tint = VertexColor * Color;
}
---- fragment
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    color = texture(Picture, uv) * tint;
}
