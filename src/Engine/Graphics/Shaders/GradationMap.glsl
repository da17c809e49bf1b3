// A picture in the colours of a ramp: its brightness chooses the place there.
uniform sampler2D _GradationMap;

#ifndef VERTEX
void main()
{
    vec4 color = texture(_MainTex, uv);
    vec4 ramp = texture(_GradationMap, vec2(dot(color.rgb, grey), 0.5));
    result = vec4(ramp.rgb, ramp.a * color.a) * tint * _Color;
}
#endif
