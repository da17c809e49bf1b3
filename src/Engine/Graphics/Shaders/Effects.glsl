// The last work on a finished picture, all wanted effects in one go.
uniform sampler2D _MainTex;
uniform sampler2D _Blurred;
uniform vec4 _Filter = vec4(1.0);
uniform float _Contrast = 1.0;
uniform float _Saturation = 1.0;
uniform vec4 _Bloom;    // intensity, threshold
uniform vec4 _Vignette; // colour, intensity
uniform vec4 _Focus;    // height of the sharpest line, half the height that is sharp

VARYING vec2 uv;

const vec3 grey = vec3(0.299, 0.587, 0.114);

#ifdef VERTEX
void main()
{
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
}
#else
void main()
{
    vec3 color = texture(_MainTex, uv).rgb;
#ifdef FOCUS
    color = mix(color, texture(_Blurred, uv).rgb, clamp((abs(uv.y - _Focus.x) - _Focus.y) * 6.0, 0.0, 1.0));
#endif
#ifdef BLOOM
    vec3 shine = texture(_Blurred, uv).rgb;
    color += shine * clamp((dot(shine, grey) - _Bloom.y) / (1.001 - _Bloom.y), 0.0, 1.0) * _Bloom.x;
#endif
#ifdef GRADING
    color = mix(vec3(dot(color, grey)), color, _Saturation);
    color = ((color - 0.5) * _Contrast + 0.5) * _Filter.rgb;
#endif
#ifdef VIGNETTE
    vec2 side = uv - 0.5;
    color = mix(color, _Vignette.rgb, clamp(dot(side, side) * 2.0 - 0.15, 0.0, 1.0) * _Vignette.a);
#endif
    result = vec4(color, 1.0);
}
#endif
