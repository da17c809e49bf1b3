// A blurred picture. The weights of five taps along each side hold for all of them.
uniform float _BlurWeights[5];

#ifndef VERTEX
void main()
{
    vec2 side = 1.0 / vec2(textureSize(_MainTex, 0));
    vec4 color = vec4(0.0);
    float sum = 0.0;
    for (int y = 0; y < 5; y++) {
        for (int x = 0; x < 5; x++) {
            float weight = _BlurWeights[x] * _BlurWeights[y];
            color += texture(_MainTex, uv + side * vec2(x - 2, y - 2)) * weight;
            sum += weight;
        }
    }

    result = (sum > 0.0 ? color / sum : texture(_MainTex, uv)) * tint * _Color;
}
#endif
