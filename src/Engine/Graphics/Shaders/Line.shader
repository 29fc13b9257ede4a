queue 3000
blend alpha
cull none
depth read
---- vertex
// A corner of a line knows both its ends: Position is the one it stands at, Normal the other. Uv.x is the side it
// lies on, seen from its own end; Uv.y is half the width in pixels.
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

    vec2 along = (there.xy / there.w - here.xy / here.w) * ScreenSize;
    along = along == vec2(0.0) ? vec2(1.0, 0.0) : normalize(along);
    // Ends reach half a width further, so that lines which meet leave no gap.
    vec2 pixels = (vec2(-along.y, along.x) * Uv.x - along) * Uv.y;
    here.xy += pixels * 2.0 / ScreenSize * here.w;
    here.z -= Lift * here.w;
    gl_Position = here;
    tint = VertexColor * Color;
}
---- fragment
in vec4 tint;
out vec4 color;

void main()
{
    color = tint;
}
