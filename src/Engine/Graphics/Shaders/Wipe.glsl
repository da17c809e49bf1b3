// A curtain of growing drops: 0 open, 0.9 closed, 1.8 open again.
uniform float _Frame = 0.0;

#ifndef VERTEX
void main()
{
    // Drops stand in a slanted grid and grow one after another, from the lower left to the upper right.
    vec2 cell = uv * vec2(16.0, 9.0);
    cell.x += 0.5 * mod(floor(cell.y), 2.0);
    vec2 middle = (floor(cell) + 0.5) / vec2(16.0, 9.0);
    float delay = (middle.x + middle.y) * 0.25;
    float grown = _Frame <= 0.9 ? _Frame / 0.9 : 2.0 - _Frame / 0.9;
    float turn = _Frame <= 0.9 ? delay : 0.5 - delay;
    float size = clamp(grown * 1.5 - turn, 0.0, 1.0) * 0.95;
    float edge = length(fract(cell) - 0.5) - size;
    result = texture(_MainTex, uv) * tint * _Color;
    result.a *= clamp(0.5 - edge * 40.0, 0.0, 1.0);
}
#endif
