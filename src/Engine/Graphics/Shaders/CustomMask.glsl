// A picture under up to three pictures that fade it. Each mask has a matrix that takes places to a unit square around
// its middle.
uniform sampler2D _MaskTex;
uniform vec4 _MaskTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform mat4 _World;
uniform sampler2D _ParentMaskTex;
uniform mat4 _Parent;
uniform sampler2D _Parent2MaskTex;
uniform mat4 _Parent2;
uniform float _UseAlphaClip = 0.0;

#ifndef VERTEX
float cover(sampler2D mask, mat4 toMask, vec4 position, vec4 part)
{
    vec2 at = (toMask * position).xy + 0.5;
    vec2 inside = step(vec2(0.0), at) * step(at, vec2(1.0));
    return texture(mask, at * part.xy + part.zw).a * inside.x * inside.y;
}

void main()
{
#ifdef UI_WORLD_COORDINATE
    vec4 position = vec4(place, 0.0, 1.0);
#else
    vec4 position = vec4(worldPlace, 1.0);
#endif
    result = texture(_MainTex, uv) * tint * _Color;
    result.a *= cover(_MaskTex, _World, position, _MaskTex_ST);
#ifdef HAS_ParentMaskTex
    result.a *= cover(_ParentMaskTex, _Parent, position, vec4(1.0, 1.0, 0.0, 0.0));
#endif
#ifdef HAS_Parent2MaskTex
    result.a *= cover(_Parent2MaskTex, _Parent2, position, vec4(1.0, 1.0, 0.0, 0.0));
#endif
    if (_UseAlphaClip > 0.0 && result.a < 0.001)
        discard;
}
#endif
