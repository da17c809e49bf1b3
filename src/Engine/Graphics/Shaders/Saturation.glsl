// A picture that turns grey; with BEHIND, everything that is drawn already does.
uniform float _Saturation = 0.0; // 1 is grey
#ifdef BEHIND
uniform sampler2D _Behind;
#endif

#ifndef VERTEX
void main()
{
#ifdef BEHIND
    vec4 color = vec4(texelFetch(_Behind, ivec2(gl_FragCoord.xy), 0).rgb, 1.0) * tint * _Color;
#else
    vec4 color = texture(_MainTex, uv) * tint * _Color;
#endif
    result = vec4(mix(color.rgb, vec3(dot(color.rgb, grey)), _Saturation), min(color.a, 1.0));
}
#endif
