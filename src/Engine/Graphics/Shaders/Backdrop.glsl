// Turns what lies behind grey and dark, for moments of glory.
uniform float Saturation = 0.0; // 1 is full effect
uniform sampler2D _Behind;

#ifndef VERTEX
void main()
{
    vec3 color = texelFetch(_Behind, ivec2(gl_FragCoord.xy), 0).rgb;
    vec3 dim = mix(vec3(dot(color, grey)), vec3(0.16, 0.11, 0.30), 0.45) * 0.7;
    result = vec4(mix(color, dim, Saturation), tint.a);
}
#endif
