// A picture under up to three pictures that fade it. Each mask has a matrix that takes places to a unit square around
// its middle, and its picture's place in its texture: offset and size.
uniform sampler2D _MaskTex;
uniform mat4 _World;
uniform vec4 _MaskTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform vec4 _MaskPlace = vec4(0.0, 0.0, 1.0, 1.0);
uniform sampler2D _ParentMaskTex;
uniform mat4 _Parent;
uniform vec4 _ParentMaskPlace = vec4(0.0, 0.0, 1.0, 1.0);
uniform sampler2D _Parent2MaskTex;
uniform mat4 _Parent2;
uniform vec4 _Parent2MaskPlace = vec4(0.0, 0.0, 1.0, 1.0);

#ifndef VERTEX
float cover(sampler2D mask, mat4 toMask, vec4 tiling, vec4 picture)
{
    vec2 at = (toMask * vec4(worldPlace, 1.0)).xy + 0.5;
    vec2 inside = step(vec2(0.0), at) * step(at, vec2(1.0));
    return texture(mask, picture.xy + fract(at * tiling.xy + tiling.zw) * picture.zw).a * inside.x * inside.y;
}

void main()
{
    result = texture(_MainTex, uv) * tint * _Color;
#ifdef HAS_MaskTex
    result.a *= cover(_MaskTex, _World, _MaskTex_ST, _MaskPlace);
#endif
#ifdef HAS_ParentMaskTex
    result.a *= cover(_ParentMaskTex, _Parent, vec4(1.0, 1.0, 0.0, 0.0), _ParentMaskPlace);
#endif
#ifdef HAS_Parent2MaskTex
    result.a *= cover(_Parent2MaskTex, _Parent2, vec4(1.0, 1.0, 0.0, 0.0), _Parent2MaskPlace);
#endif
}
#endif
