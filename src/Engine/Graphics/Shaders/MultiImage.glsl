// Two pictures in one: the second cuts out the first, or lies on it.
uniform sampler2D _MaskTex;

#ifndef VERTEX
void main()
{
    vec4 first = texture(_MainTex, uv) * tint;
    vec4 second = texture(_MaskTex, uv1) * _Color;
#ifdef _MODE_DECAL
    result = vec4(mix(first.rgb, second.rgb, second.a), first.a);
#elif defined(_MODE_DEBUG)
    result = vec4(fract(uv1), 0.0, 1.0);
#else
    result = first * second;
#endif
}
#endif
