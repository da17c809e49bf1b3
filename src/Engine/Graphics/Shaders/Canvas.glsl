// A picture times its tint.
uniform vec4 _Emission = vec4(0.0);
uniform float _SaturationStrength = 0.0; // 1 is grey

#ifndef VERTEX
#ifdef TEXT
// The picture holds distances to the sign's edge, which is at one half; the whole range is 16 of its pixels. The second
// texture place says up to which distance the sign shows: lines around signs reach further out.
float cover()
{
    float range = max(0.5 * dot(16.0 / vec2(textureSize(_MainTex, 0)), 1.0 / fwidth(uv)), 1.0);
    return clamp((texture(_MainTex, uv).a - max(uv1.x, 0.5 / range)) * range + 0.5, 0.0, 1.0);
}
#endif

void main()
{
#ifdef TEXT
    vec4 color = tint * _Color;
    color.a *= cover();
#else
    vec4 color = texture(_MainTex, uv);
#ifdef TEXTURE_COLOR_AS_ALPHA
    color = vec4(1.0, 1.0, 1.0, color.r);
#endif
    color *= tint * _Color;
#endif
    color.rgb += extra + _Emission.rgb;
#ifdef SATURATION_ON
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, grey)), _SaturationStrength);
#endif
#ifdef CLIP_ALPHA
    if (color.a < 0.001)
        discard;
#endif
#ifdef BLEND_MULTIPLY
    color.rgb = mix(vec3(1.0), color.rgb, color.a);
#endif
#ifdef BLEND_BURN
    color = vec4((1.0 - color.rgb) * color.a, 1.0);
#endif
    result = color;
}
#endif
